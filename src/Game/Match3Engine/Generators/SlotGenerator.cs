/*
 * Represents a generator in a slot together with its progress: which pattern it uses, how far its
 * queue has come, and what it created last and when. GeneratorSystem takes such a generator as
 * argument and works on this state, which is why much of it has public setters. Further methods
 * change color weights, describe the queue and collect the open slots under the generator. A
 * static list holds the generators, so it outlives a single one and has to be cleared explicitly.
 */
using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Fills its slot with new contents: first from its queue, then by weight.</summary>
public sealed class SlotGenerator : BaseSlotModifier, IDefaultSlotContent, INeedToBeSetup
{
    /// <summary>
    /// An alias of the general INDEX attribute, so a change of that constant also changes the name
    /// under which the pattern index is looked up.
    /// </summary>
    public const string PATTERN_INDEX_NAME = LevelItemAttributes.INDEX;

    [Inject] private IFallingTargetSlotProvider _fallingTargetSlotProvider = null!;
    [Authored] private int _patternIndex = 0;
    [Authored] private SceneObject? _mask = null;
    /// <summary>
    /// The list itself cannot be replaced, but anyone can change its entries. It belongs to one
    /// generator and is not shared like All.
    /// </summary>
    public readonly List<ItemSpawnParameters> RecordOfCreatedItems = [];

    /// <summary>The generators of the running field, in the order they were set up.</summary>
    public static List<SlotGenerator> All { get; } = [];

    public int PatternIndex => _patternIndex;

    /// <summary>
    /// Null until someone sets it, so readers need a fallback for a generator whose patterns are
    /// not cached yet.
    /// </summary>
    public GeneratorPatternsList? CachedPatterns { get; set; }

    /// <summary>Counts contents, not entries.</summary>
    public int CurrentQueueIndex { get; set; }

    public bool IsQueueEnded { get; set; }

    /// <summary>
    /// Starts as Uncolored, so a comparison with the last color works before the first spawn
    /// without a null check.
    /// </summary>
    public ItemColor LastSpawnedColor { get; set; } = ItemColor.Uncolored;

    public float LastSpawnedTime { get; set; }

    public bool CanGenerate => throw new NotImplementedException();

    public bool IsGenerationBlockedByFallingBlockContent => throw new NotImplementedException();

    /// <summary>Where new contents appear, seen from the slot.</summary>
    public Vector3 PositionOffsetVector => throw new NotImplementedException();

    public Vector3 CreatePositionOffsetVector(float offset) => throw new NotImplementedException();

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();

    /// <summary>
    /// Accepts the top row alone, as rows count from 0: with a height of 9 the slot needs y = 8.
    /// The column is not checked, and neither is other content of the slot.
    /// </summary>
    public bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot) => profile.Height == slot.position.y + 1;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    /// <summary>
    /// Does nothing; the pattern of a generator comes with content info, through
    /// OnSetupByContentInfo.
    /// </summary>
    public void OnSetup(Slot slot)
    {
    }

    public void ResetNotColorChipWeights() => throw new NotImplementedException();

    public void ResetAllColorsDropChances() => throw new NotImplementedException();

    public void SetColorWeight(ItemColor color, int weight) => throw new NotImplementedException();

    public void SetToDefaultPattern(ItemColor[] colorBlacklist) => throw new NotImplementedException();

    /// <summary>
    /// The queue may be null, while the three out values are assigned in any case. Check the
    /// returned list before using the indexes on it.
    /// </summary>
    public List<GenerationSpawnParameters>? GetGenerationQueue(out int entryIndex, out int indexInEntry, out bool isLooped) =>
        throw new NotImplementedException();

    public List<GenerationSpawnParameters> GetGenerationQueueLoopRest() => throw new NotImplementedException();

    public List<Slot> GetOpenForChipSlotsLineUnderGenerator(bool isMustBeMatchable) => throw new NotImplementedException();

    /// <summary>
    /// ignoredSlots may be null, which spares callers an empty list when no slot is to be left out.
    /// </summary>
    public List<Slot> GetOpenSlotsLineUnderGenerator(List<Slot>? ignoredSlots, bool isMustBeMatchable) =>
        throw new NotImplementedException();

    public int GetCurrentColorChipsSequenceLengthFromGenerator() => throw new NotImplementedException();

    /// <summary>
    /// Judges the list it is given, so it also fits the rest returned by
    /// GetGenerationQueueLoopRest.
    /// </summary>
    public bool HasGenerationQueueOnlyColorChips(List<GenerationSpawnParameters> queue) => throw new NotImplementedException();

    /// <summary>
    /// The mask is optional: without one the call does nothing, and calling it again is harmless.
    /// The text goes along as the reason for switching it off.
    /// </summary>
    public void DisableMask() => _mask?.SetActive(false, "the level runs without masks");

    protected override void OnKill() => throw new NotImplementedException();

    /// <summary>
    /// Empties the one list that All returns instead of replacing it, so references to that list
    /// stay valid.
    /// </summary>
    [ModuleInitializer]
    internal static void ResetGenerators() => RunOnce.BeforeFirstScene(All.Clear);
}
