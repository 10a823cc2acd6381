/*
 * Describes a hidden picture as a slot modifier that spans an area of cells. The static helpers
 * work on slot settings, cell lists and their text form without an instance, while the instance
 * keeps the authored sprites, the hiding templates and the infos that are looked up by type.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>A picture that lies below the floor and is found by clearing its slots.</summary>
public sealed class HiddenObject : BaseSlotModifier, INeedToBeSetup, IGoalExclusive, IHasDummyView
{
    public const string AREA = "Area";
    /// <summary>
    /// This is the content name that IsTagVisible looks up, so slot settings stored under another
    /// name would no longer be found.
    /// </summary>
    public const string HIDDEN_OBJECT = "HiddenObject";

    [Inject] private Slots _slots = null!;
    [Authored] private SpriteRenderer? _spriteRenderer = null;
    [Authored] private SpriteRenderer? _shadowSpriteRenderer = null;

    /// <summary>What covers the picture, as templates.</summary>
    [Authored] private List<BaseSlotModifier> _hidingModifiers = [];

    [Authored] private HiddenObjectInfo[] _hiddenObjectsInfo = [];

    /// <summary>
    /// Just the presence of the content counts; its data is thrown away.
    /// </summary>
    public static bool IsTagVisible(SlotSettings slotSettings) => slotSettings.HasContent(HIDDEN_OBJECT, out _);

    public static bool IsSuitableForArea(int width, int height, List<Int2> area) => throw new NotImplementedException();

    public static string AreaToString(List<Int2> area) => throw new NotImplementedException();

    /// <summary>
    /// Accepts null, unlike AreaToString, whose list must be given.
    /// </summary>
    public static List<Int2> StringToArea(string? areaString) => throw new NotImplementedException();

    public override void Initialize() => throw new NotImplementedException();

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();

    public bool IsCompatibleWithGoal(BaseLevelGoal goal) => throw new NotImplementedException();

    public int GetMaxHiddenObjectType() => throw new NotImplementedException();

    public HiddenObjectInfo GetHiddenObjectInfo(int type) => throw new NotImplementedException();

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    /// <summary>
    /// Does nothing, so a setup that brings no SlotContentData leaves the object as it is. Setup
    /// with data goes through OnSetupByContentInfo.
    /// </summary>
    public void OnSetup(Slot slot)
    {
    }

    public void InitDummyView(SlotContentData info) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
