/*
 * Decides when a slot can take a new content and answers what its queue still has to bring.
 * OnSetupByContentInfo has to run first: it clears the state of the last level, reads the pattern
 * index and fetches the pattern list, on which the queue queries and the weight methods work. Here
 * CurrentQueueIndex and IsQueueEnded are only reset and read, so whoever produces the contents has
 * to advance them. Each setup enters the generator in All and two static events, and Unregister
 * takes it out again on a kill, on destruction and before the next setup.
 */
using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Fills its slot with new contents: first from its queue, then by weight.</summary>
public sealed class SlotGenerator : BaseSlotModifier, IDefaultSlotContent, INeedToBeSetup
{
    public const string PATTERN_INDEX_NAME = LevelItemAttributes.INDEX;

    [Inject] private IFallingTargetSlotProvider _fallingTargetSlotProvider = null!;
    [Authored] private int _patternIndex = 0;
    [Authored] private SceneObject? _mask = null;
    public readonly List<ItemSpawnParameters> RecordOfCreatedItems = [];

    /// <summary>
    /// Worked out on the first read of PositionOffsetVector and dropped at setup, because a
    /// generator that is set up again may stand in a slot with other falling sides.
    /// </summary>
    private Vector3? _positionOffset;

    /// <summary>The generators of the running field, in the order they were set up.</summary>
    public static List<SlotGenerator> All { get; } = [];

    public int PatternIndex => _patternIndex;

    public GeneratorPatternsList? CachedPatterns { get; set; }

    /// <summary>The pattern whose queue the generator produces.</summary>
    public GeneratorPatternData? Pattern => CachedPatterns?.GetPatternDataById(_patternIndex);

    /// <summary>Counts contents, not entries.</summary>
    public int CurrentQueueIndex { get; set; }

    public bool IsQueueEnded { get; set; }

    public ItemColor LastSpawnedColor { get; set; } = ItemColor.Uncolored;

    public float LastSpawnedTime { get; set; }

    /// <summary>
    /// Without a list, or with a list that has no patterns, nothing is generated. The last test
    /// waits until the previous chip is seen to have left the slot, so that two chips don't
    /// overlap. The state of the queue plays no part here.
    /// </summary>
    public bool CanGenerate =>
        CachedPatterns is { Patterns.Count: > 0 }
        && ParentSlot.OrNone() is { Chip: null } slot
        && !IsGenerationBlockedByFallingBlockContent
        && !slot.IsSwapping && !slot.IsReceivingDamage && !slot.HasReservedDamage && !slot.IsFallingInSlotBlocked
        && slot.IsPrevChipVisuallyOutsideOfSlot;

    /// <summary>
    /// Is false when there is no parent slot, so it can't stand in for CanGenerate, which tests the
    /// slot first.
    /// </summary>
    public bool IsGenerationBlockedByFallingBlockContent =>
        ParentSlot is { } slot && (slot.IsUnderHiddenArea || slot.Block is not null || slot.OverBlock is { IsFallingBlocker: true });

    /// <summary>Where new contents appear, seen from the slot.</summary>
    public Vector3 PositionOffsetVector => _positionOffset ??= CreatePositionOffsetVector(M3Settings.ChipGenerationYOffset);

    private string DefaultChipName => Match3ResourcesProvider.DefaultChip.SceneObject.Name;

    /// <summary>On the side opposite to the way the chips leave.</summary>
    public Vector3 CreatePositionOffsetVector(float offset)
    {
        // The order of the sides settles which one counts when the slot has several: bottom wins
        // over top, then right, then left. A slot that falls to the bottom gets an offset towards
        // the top. Without a falling side the result is zero, and the content appears in the slot
        // itself.
        foreach (var side in (ReadOnlySpan<Side>)[Side.Bottom, Side.Top, Side.Right, Side.Left])
            if (ParentSlot!.falling.ContainsKey(side))
                return SideUtils.ToInt2(SideUtils.Mirror(side)).ToVector() * offset;
        return Vector3.Zero;
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // Stored under the same key that OnSetupByContentInfo reads, so the index survives saving
        // and loading.
        data[PATTERN_INDEX_NAME].Int = _patternIndex;
        return data;
    }

    /// <summary>
    /// Only the top row passes. Rows count from 0, so with a height of 9 the slot must have y = 8.
    /// </summary>
    public bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot) => profile.Height == slot.position.y + 1;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Must come before the registration below, or a generator that is set up twice would stand
        // in All twice and get each event twice.
        ForgetLastLevel();
        _patternIndex = info[PATTERN_INDEX_NAME].Int;
        // The 0 picks the pattern list, while _patternIndex picks the pattern inside it, through
        // Pattern. Setup goes on when there is no list: CanGenerate is then false and the queue
        // queries return an empty list.
        CachedPatterns = SessionInfoModule.CurrentSessionInfo?.Design.GetGeneratorPatternAtIndex(0);
        if (CachedPatterns is null)
            Log.Error(
                $"Generator '{slot.position}': Failed to get generator pattern at index {_patternIndex}. Check generators settings " +
                $"in level editor. Total Patterns Count = {Match3SceneSubmodule.CurrentSelectedDesign?.GeneratorPatternsLength}");
        All.Add(this);
        ResetNotColorChipWeights();
        Match3Module.OnSessionEnd += DisableMask;
        Match3SceneSubmodule.OnLevelCreate += OnLevelCreate;
        DisableMask();
    }

    public void OnSetup(Slot slot)
    {
    }

    /// <summary>Leaves only colour chips to the draw by weight.</summary>
    public void ResetNotColorChipWeights()
    {
        // Changes the items in place, so everything that holds the same list sees the new weights.
        // A second run finds these weights at 0 and logs nothing more.
        foreach (var pattern in CachedPatterns?.Patterns ?? [])
            foreach (var item in pattern.PatternItemsParameters)
                if (item.Weight > 0 && !string.IsNullOrEmpty(item.ChipName) && Content.GetTemplate<ColorChip>(item.ChipName) is null)
                {
                    Log.Warning($"'{item.ChipName}' has a weight, but only colour chips are drawn by weight. Put it into a queue");
                    item.Weight = 0;
                }
    }

    /// <summary>Makes all colours equally likely.</summary>
    public void ResetAllColorsDropChances()
    {
        foreach (var pattern in CachedPatterns?.Patterns ?? [])
        {
            // Old entries of the default chip go first, so only the weights set below count for
            // it. If there were four colours, each would have 100 of 400. Entries with other names
            // keep their weights.
            pattern.PatternItemsParameters.RemoveAll(item => item.ChipName == DefaultChipName);
            foreach (var color in ItemColorUtils.Physical)
                pattern.SetWeightForColor(color, ItemWeightedSpawnParameters.MAX_WEIGHT, DefaultChipName);
        }
    }

    public void SetColorWeight(ItemColor color, int weight)
    {
        // An item matches when at least one of its parameters has the colour. No entry is added,
        // so a colour that a pattern lacks stays out of it.
        foreach (var pattern in CachedPatterns?.Patterns ?? [])
            foreach (var item in pattern.PatternItemsParameters)
                if (item.SpawnParameters?.Exists(parameter => parameter.ItemColor == color) == true)
                    item.Weight = weight;
    }

    /// <summary>Gives this generator alone a new pattern, without some colours.</summary>
    public void SetToDefaultPattern(ItemColor[] colorBlacklist)
    {
        var patterns = GeneratorPatternsList.GetDefault(Match3ResourcesProvider.DefaultPatternContent);
        foreach (var color in colorBlacklist)
            patterns.MainPattern.SetWeightForColor(color, 0, DefaultChipName);
        // Only the list is replaced. The queue position and the pattern index stay, so Pattern now
        // looks up the old index in the new list.
        CachedPatterns = patterns;
    }

    /// <summary>The queue, the entry that the generator has come to, and how many of it came already.</summary>
    public List<GenerationSpawnParameters> GetGenerationQueue(out int entryIndex, out int indexInEntry, out bool isLooped)
    {
        (entryIndex, indexInEntry, isLooped) = (0, 0, false);
        if (Pattern is not { IsQueueExist: true } pattern)
            return [];
        // Turns the count of contents into an entry and an offset. With entries of 3 and 2, a
        // count of 4 means entry 1, with one of its contents already out.
        pattern.TryGetQueueItemIndexAndInternalIndexByGeneratorQueueIndex(CurrentQueueIndex, out entryIndex, out indexInEntry);
        isLooped = pattern.IsQueueLooped;
        return pattern.QueueItemsParameters;
    }

    /// <summary>What this run through the queue still brings.</summary>
    public List<GenerationSpawnParameters> GetGenerationQueueLoopRest()
    {
        if (IsQueueEnded)
            return [];
        // ToList makes a new list, so replacing its first entry below leaves the pattern's own
        // queue as it is. An entry of 5 with 2 already out becomes an entry of 3.
        var rest = GetGenerationQueue(out var entryIndex, out var indexInEntry, out _).Skip(entryIndex).ToList();
        if (rest.Count > 0)
            rest[0] = new GenerationSpawnParameters(rest[0], rest[0].Count - indexInEntry);
        return rest;
    }

    public List<Slot> GetOpenForChipSlotsLineUnderGenerator(bool isMustBeMatchable)
    {
        var line = new List<Slot>();
        // Teleports may lead a column back into itself.
        var visited = new HashSet<Slot>();
        var slot = ParentSlot.OrNone();
        while (slot is not null && visited.Add(slot))
        {
            // The walk ends at the first slot that blocks falling or, if asked, matching.
            // Imaginary slots are exempt from the match test. A slot that already holds a chip
            // doesn't end the walk; it is just not added.
            if (_fallingTargetSlotProvider.IsFallingInSlotBlockedByOverChipContent(slot, needCheckReservedDamage: false)
                || (isMustBeMatchable && !slot.IsImaginary && slot.HasMatchBlockers())
                || slot.falling.Values.FirstOrDefault().OrNone() is not { } next)
                break;
            if (slot.IsChipOpen() && slot.Chip is null)
                line.Add(slot);
            slot = next;
        }
        return line;
    }

    /// <summary>
    /// Without ignoredSlots the comparison gives null, which isn't true, so no slot is dropped on
    /// that account.
    /// </summary>
    public List<Slot> GetOpenSlotsLineUnderGenerator(List<Slot>? ignoredSlots, bool isMustBeMatchable) =>
        GetOpenForChipSlotsLineUnderGenerator(isMustBeMatchable)
            .FindAll(slot => !slot.IsImaginary && ignoredSlots?.Contains(slot) != true);

    /// <summary>How many default chips come before anything else does.</summary>
    public int GetCurrentColorChipsSequenceLengthFromGenerator()
    {
        var queue = GetGenerationQueue(out var entryIndex, out var indexInEntry, out var isLooped);
        // The largest int stands for "nothing else ever comes". An empty queue also ends here,
        // because TrueForAll is true for it, and this keeps the remainder below from dividing by
        // zero.
        if (IsQueueEnded || HasGenerationQueueOnlyColorChips(queue))
            return int.MaxValue;
        // Starts below zero by what has already come from the current entry. With 2 out of an
        // entry of 5 default chips and another content after it, the result is -2 + 5 = 3. If the
        // current entry is itself another content, Math.Max turns the negative value into 0.
        var length = -indexInEntry;
        // A looped queue wraps round through the remainder. The loop still ends, because the check
        // above made sure that some entry isn't the default chip.
        for (var i = entryIndex; i < queue.Count || isLooped; i++)
        {
            var entry = queue[i % queue.Count];
            if (entry.ChipName != DefaultChipName)
                return Math.Max(length, 0);
            length += entry.Count;
        }
        return int.MaxValue;
    }

    public bool HasGenerationQueueOnlyColorChips(List<GenerationSpawnParameters> queue) =>
        queue.TrueForAll(entry => entry.ChipName == DefaultChipName);

    public void DisableMask() => _mask?.SetActive(false, "the level runs without masks");

    public void OnLevelCreate()
    {
        if (_mask is null)
            return;
        _mask.SetActive(M3Settings.IsMasksAboveGeneratorsAndTeleportsEnabled, "masks are switched off");
        // New chips come from where the others fall away from.
        var behind = SideUtils.ToInt2(SideUtils.Mirror(ParentSlot!.MainFallingSide)).ToVector() * M3Settings.SlotSize;
        _mask.Transform.LocalPosition = behind with { Z = M3Settings.MasksDepth };
    }

    protected override void OnKill()
    {
        Unregister();
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        Unregister();
        base.OnSceneObjectDestroyed();
    }

    private void ForgetLastLevel()
    {
        Unregister();
        RecordOfCreatedItems.Clear();
        CurrentQueueIndex = 0;
        IsQueueEnded = false;
        LastSpawnedColor = ItemColor.Uncolored;
        LastSpawnedTime = 0;
        _positionOffset = null;
    }

    /// <summary>
    /// May run repeatedly, even before the first registration, since removing what isn't there does
    /// nothing. Without it the static list and events would keep a dead generator reachable and go
    /// on calling it.
    /// </summary>
    private void Unregister()
    {
        All.Remove(this);
        Match3Module.OnSessionEnd -= DisableMask;
        Match3SceneSubmodule.OnLevelCreate -= OnLevelCreate;
    }

    [ModuleInitializer]
    internal static void ResetGenerators() => RunOnce.BeforeFirstScene(All.Clear);
}
