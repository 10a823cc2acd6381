using System.Globalization;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>A picture that lies below the floor and is found by clearing its slots.</summary>
public sealed class HiddenObject : BaseSlotModifier, INeedToBeSetup, IPostFieldInitialization, IGoalExclusive, IHasDummyView
{
    public const string AREA = "Area";
    public const string HIDDEN_OBJECT = "HiddenObject";

    [Inject] private Slots _slots = null!;
    [Authored] private SpriteRenderer? _spriteRenderer = null;
    [Authored] private SpriteRenderer? _shadowSpriteRenderer = null;

    /// <summary>What covers the picture, as templates.</summary>
    [Authored] private List<BaseSlotModifier> _hidingModifiers = [];

    [Authored] private HiddenObjectInfo[] _hiddenObjectsInfo = [];

    /// <summary>The cells below the picture, its lower left one first.</summary>
    private List<Int2> _attachedSlotPositions = [];

    private int _type;
    private List<Int2> _area = [];

    public static bool IsTagVisible(SlotSettings slotSettings) => slotSettings.HasContent(HIDDEN_OBJECT, out _);

    public static bool IsSuitableForArea(int width, int height, List<Int2> area) =>
        FindSuitableAreas(width, height, area).Count > 0 || FindSuitableAreas(height, width, area).Count > 0;

    public static string AreaToString(List<Int2> area) =>
        string.Concat(area.Select(cell => string.Create(CultureInfo.InvariantCulture, $"{cell.x},{cell.y},")));

    public static List<Int2> StringToArea(string? areaString)
    {
        var area = new List<Int2>();
        foreach (var cell in (areaString ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Chunk(2))
        {
            if (cell.Length == 2
                && int.TryParse(cell[0], CultureInfo.InvariantCulture, out var x)
                && int.TryParse(cell[1], CultureInfo.InvariantCulture, out var y))
                area.Add(new Int2(x, y));
            else
                Log.Error($"A hidden object has the faulty area '{areaString}'");
        }
        return area;
    }

    public override void Initialize()
    {
        base.Initialize();
        _attachedSlotPositions = [];
        Match3SceneSubmodule.OnSlotAfterHit += OnSlotAfterHit;
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.TYPE].Int = _type;
        data[AREA].Text = AreaToString(_area);
        return data;
    }

    public bool IsCompatibleWithGoal(BaseLevelGoal goal) =>
        goal is CollectionGoal && goal.GetTargetRelatedContent().Exists(name => name.Contains(HIDDEN_OBJECT, StringComparison.Ordinal));

    public int GetMaxHiddenObjectType() => _hiddenObjectsInfo.Max(info => info.type);

    public HiddenObjectInfo GetHiddenObjectInfo(int type) => Array.Find(_hiddenObjectsInfo, info => info.type == type);

    /// <summary>Whether the floor lies over pictures like this one.</summary>
    public bool IsHiddenBy(BaseSlotModifier floor) => !floor.IsDestroying && _hidingModifiers.Exists(hiding => hiding.shortName == floor.shortName);

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        _type = info[LevelItemAttributes.TYPE].Int;
        _area = StringToArea(info[AREA].Text);
        PlacePicture();
    }

    public void OnSetup(Slot slot)
    {
    }

    public void PostFieldInitialize() => ShowUncovered();

    public void InitDummyView(SlotContentData info)
    {
        if (_spriteRenderer is not null)
            _spriteRenderer.Sprite = GetHiddenObjectInfo(info[LevelItemAttributes.TYPE].Int).sprite;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnSlotAfterHit -= OnSlotAfterHit;
    }

    /// <summary>All places of a rectangle inside the area.</summary>
    private static List<List<Int2>> FindSuitableAreas(int width, int height, List<Int2> area)
    {
        var places = new List<List<Int2>>();
        foreach (var corner in area)
        {
            List<Int2> cells =
                [.. from x in Enumerable.Range(0, width) from y in Enumerable.Range(0, height) select corner + new Int2(x, y)];
            if (cells.Count > 0 && cells.TrueForAll(area.Contains))
                places.Add(cells);
        }
        return places;
    }

    private void PlacePicture()
    {
        var info = GetHiddenObjectInfo(_type);
        var upright = FindSuitableAreas(info.width, info.height, _area);
        var turned = FindSuitableAreas(info.height, info.width, _area);
        var isTurned = turned.Count > 0 && (upright.Count == 0 || Randomness.Game.Next(2) == 1);
        if ((isTurned ? turned : upright).GetRandom() is not { } cells)
        {
            Log.Error($"The area of a hidden object of type {_type} has no room for its picture");
            return;
        }
        _attachedSlotPositions = cells;
        var size = cells[^1] - cells[0];
        var offset = new Vector3(size.x, size.y, 0) * (M3Settings.SlotSize / 2);
        // All of it lies there, not only the picture, and so it flies off from there.
        Transform.Position = Match3Field.SceneFolder!.LocalToWorld(Match3Field.GetPositionByCoord(cells[0]) + offset);
        if (_spriteRenderer is null)
        {
            Log.Warning($"{SceneObject.Name} has no renderer for its picture");
            return;
        }
        _spriteRenderer.Sprite = info.sprite;
        _spriteRenderer.Transform.LocalRotation = new Vector3(0, 0, isTurned ? 90 : 0);
        if (_shadowSpriteRenderer is null)
        {
            Log.Warning($"{SceneObject.Name} has no renderer for its shadow");
            return;
        }
        _shadowSpriteRenderer.Sprite = info.shadowSprite;
        _shadowSpriteRenderer.Transform.LocalPosition = new Vector3(0, -0.03f, 0);
        ShowUncovered();
    }

    /// <summary>What lies below several floors would be seen between them, and found before its time.</summary>
    private void ShowUncovered()
    {
        var isSeen = _attachedSlotPositions.Exists(IsUncovered);
        _spriteRenderer?.Enabled = isSeen;
        _shadowSpriteRenderer?.Enabled = isSeen;
    }

    private void OnSlotAfterHit(Slot victim, HitInfo hit)
    {
        if (!_attachedSlotPositions.Contains(victim.position))
            return;
        ShowUncovered();
        if (!_attachedSlotPositions.TrueForAll(IsUncovered))
            return;
        ParentSlot?.DetachContent(this);
        Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(this, CurrentHit);
        Kill();
    }

    private bool IsUncovered(Int2 position) => _slots.TryGetSlot(position, out var slot) && !slot.HasModifier(IsHiddenBy);
}

/// <summary>A picture to hide and its size in slots.</summary>
public record struct HiddenObjectInfo(int type, int width, int height, Sprite? sprite, Sprite? shadowSprite);
