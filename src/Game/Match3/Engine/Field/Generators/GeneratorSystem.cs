/*
 * Brings new chips and blockers into the field through its generators. Once a field is created, a
 * fixed-step routine runs Generate, which takes an item for each ready generator from its queue,
 * or by weight from the main pattern, and has it created in the generator's slot. Queue position,
 * last spawn time and last colour live on each SlotGenerator, while the random source, the
 * parameter cache and the lockers are shared. Initialize has to run before a field is created,
 * since it subscribes to that event; removing the field or Dispose stops the routine.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Reactive;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Drives all generators while there is a field.</summary>
public sealed class GeneratorSystem(
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    MatchThreeSettings settings,
    Match3Field match3Field,
    Content content,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IAppearingSystem appearingSystem) : IInitializable, IDisposable
{
    /// <summary>A pattern may draw chips of any colour, which are drawn anew; one of nothing else would never end.</summary>
    private const int MaxDraws = 100;

    /// <summary>
    /// Apart from the rest of the game's chance, which so goes its own way whatever the generators draw: nothing at all where the level's file
    /// says what they bring.
    /// </summary>
    private readonly RandomSource _chance = new(0);
    /// <summary>
    /// Refilled for every draw, so its contents hold only until the next one.
    /// </summary>
    private readonly List<LevelParameter> _spawnParametersCache = [];
    private readonly List<ILiveContent> _generationLockers = [];
    private IDisposable? _generationRoutine;

    /// <summary>
    /// An owner that no longer exists locks nothing, so a forgotten unlock can't stop the
    /// generators for good.
    /// </summary>
    public bool IsGenerationLocked
    {
        get
        {
            foreach (var owner in _generationLockers)
                if (owner.Exists())
                    return true;
            return false;
        }
    }

    /// <summary>
    /// Leaves the delay between spawns out, so it can be true while Generate still waits.
    /// </summary>
    public bool IsAnyGeneratorCanGenerate
    {
        get
        {
            if (IsGenerationLocked)
                return false;
            foreach (var generator in SlotGenerator.All)
                if (generator.CanGenerate)
                    return true;
            return false;
        }
    }

    private string DefaultChipName => match3ResourcesProvider.DefaultChip.SceneObject.Name;

    public void Initialize()
    {
        match3SceneSubmodule.OnFieldCreated += StartGenerationRoutine;
        match3SceneSubmodule.OnRemoveField += DisposeGenerationRoutine;
    }

    public void Dispose()
    {
        match3SceneSubmodule.OnFieldCreated -= StartGenerationRoutine;
        match3SceneSubmodule.OnRemoveField -= DisposeGenerationRoutine;
        DisposeGenerationRoutine();
    }

    /// <summary>Who locks twice has to unlock twice.</summary>
    public void AddGenerationLocker(ILiveContent owner) => _generationLockers.Add(owner);

    public void RemoveGenerationLocker(ILiveContent owner)
    {
        // Takes away one entry of this owner, then sweeps out the entries of owners that are gone.
        _generationLockers.Remove(owner);
        _generationLockers.RemoveAll(locker => !locker.Exists());
    }

    /// <summary>Whether the content is still to come out of a generator.</summary>
    public bool IsContentCurrentlyInGeneratorQueue(string? contentName) =>
        !string.IsNullOrEmpty(contentName)
        && SlotGenerator.All.Exists(generator => generator.ParentSlot.Exists() && IsContentToCome(generator, contentName));

    /// <summary>From the generator's queue, or by weight once there is none.</summary>
    public ItemSpawnParameters? GetItemForGeneration(SlotGenerator generator, bool needAdvanceQueue) =>
        TryGetItemForGenerationFromQueue(generator, needAdvanceQueue, out var item)
            ? item
            : GetWeightedRandomItemForGenerationFromMainPattern(generator);

    /// <summary>
    /// With needAdvanceQueue false this only peeks, and the next call gives the same entry again.
    /// False means that the caller should turn to the weights.
    /// </summary>
    public bool TryGetItemForGenerationFromQueue(
        SlotGenerator generator, bool needAdvanceQueue, [NotNullWhen(true)] out ItemSpawnParameters? item)
    {
        item = null;
        if (generator.IsQueueEnded || generator.Pattern is not { IsQueueExist: true, QueueItemsParameters.Count: > 0 } pattern)
            return false;
        // Entries without a name must go before the lookup, because they would take up positions
        // in the queue.
        pattern.QueueItemsParameters.RemoveAll(entry => entry?.ChipName is null);
        // The index counts contents, not entries: with counts 2 and 3, indexes 0 and 1 give the
        // first entry and 2 to 4 the second.
        if (!pattern.TryGetQueueItemByGeneratorQueueIndex(generator.CurrentQueueIndex, out var found))
            return false;
        item = found;
        if (needAdvanceQueue)
            AdvanceQueueIndex(generator, pattern);
        return true;
    }

    public ItemSpawnParameters? GetWeightedRandomItemForGenerationFromMainPattern(SlotGenerator generator)
    {
        var items = generator.CachedPatterns!.MainPattern.PatternItemsParameters;
        if (items.Count == 0)
            Log.Info($"Generator at '{generator.ParentSlot?.position}' have no items to generate!");
        // A single item comes whatever its weight, and an empty pattern gives null.
        if (items.Count < 2)
            return items.FirstOrDefault();

        var total = 0;
        foreach (var item in items)
            if (!string.IsNullOrEmpty(item.ChipName))
                total += ClampWeight(item.Weight);
        // When no named item has any weight, chance alone decides and each entry is equally
        // likely.
        if (total < 1)
            return items[_chance.Next(items.Count)];
        var drawn = _chance.Next(total);
        foreach (var item in items)
        {
            drawn -= item.Weight;
            if (drawn < 0)
                return item;
        }
        Log.Error($"Generator could not select item for spawn! {generator.ParentSlot?.position}");
        return null;
    }

    public bool TrySpawnChip(SlotGenerator generator, string? chipName, List<LevelParameter>? spawnParameters)
    {
        // TrySpawnItem can succeed with a content that is no chip. It then stays in the slot, but
        // false is returned and the steps for chips are left out.
        if (!TrySpawnItem<BaseChip>(generator, chipName, spawnParameters, out var chip) || chip is null)
            return false;
        chip.ReactiveFalling.Value = true;
        chip.OnGenerated();
        appearingSystem.StartAppearing(chip);
        return true;
    }

    /// <summary>Creates a content in the generator's slot. It is no <typeparamref name="T"/> where there is none to answer.</summary>
    public bool TrySpawnItem<T>(
        SlotGenerator generator, string? contentName, List<LevelParameter>? spawnParameters, out T? createdItem) where T : BaseSlotContent
    {
        createdItem = null;
        // A redraw goes by the weights of the main pattern, even when the first item came from the
        // queue.
        for (var draw = 0; draw < MaxDraws; draw++)
        {
            if (string.IsNullOrEmpty(contentName) || content.GetTemplate<BaseSlotContent>(contentName) is not { } template)
                return false;
            // The content gets clones, so what it does to its parameters can't reach the pattern,
            // which serves later spawns as well.
            _spawnParametersCache.Clear();
            foreach (var parameter in spawnParameters ?? [])
                _spawnParametersCache.Add(parameter.Clone());
            generator.RecordOfCreatedItems.Add(new ItemSpawnParameters { ChipName = contentName, SpawnParameters = spawnParameters });
            if (template is IColoredMatchable && _spawnParametersCache.Find(LevelItemAttributes.COLOR) is { } color)
                generator.LastSpawnedColor = color.ItemColor;

            // Only the default chip is refused, and only while the last colour is Universal.
            // Everything else is created on the first draw.
            if (contentName != DefaultChipName || generator.LastSpawnedColor != ItemColor.Universal)
            {
                var slot = generator.ParentSlot!;
                var created = match3Field.CreateNewContentWithCustomSetupParameters(
                    template, slot, _spawnParametersCache, generator.PositionOffsetVector);
                createdItem = created as T;
                // Listeners hear of a chip before TrySpawnChip marks it as falling and starts its
                // appearing.
                match3SceneSubmodule.InvokeContentGenerated(created, slot);
                return true;
            }
            if (GetWeightedRandomItemForGenerationFromMainPattern(generator) is not { } other)
                return false;
            (contentName, spawnParameters) = (other.ChipName, other.SpawnParameters);
        }
        Log.Error($"The generator at {generator.ParentSlot?.position} draws only chips of any colour, so it can't choose one");
        return false;
    }

    public void AdvanceQueueIndex(SlotGenerator generator, GeneratorPatternData pattern)
    {
        // With counts 2 and 1 a run has 3 contents: going from index 2 to 3 starts a looped queue
        // again at 0 and ends any other. After the end, items come by weight.
        generator.CurrentQueueIndex++;
        if (generator.CurrentQueueIndex < pattern.GetQueueItemsCount())
            return;
        if (pattern.IsQueueLooped)
            generator.CurrentQueueIndex = 0;
        else
            generator.IsQueueEnded = true;
    }

    /// <summary>
    /// Looks for a colour parameter and nothing else.
    /// </summary>
    public bool IsParameterContains(List<LevelParameter> parameters) =>
        parameters.Exists(parameter => parameter.name == LevelItemAttributes.COLOR);

    public int ClampWeight(int weight) =>
        Math.Clamp(weight, ItemWeightedSpawnParameters.MIN_WEIGHT, ItemWeightedSpawnParameters.MAX_WEIGHT);

    /// <summary>
    /// Uncolored is the answer for a missing name, a template that is no coloured chip, or an item
    /// without a colour parameter.
    /// </summary>
    public ItemColor GetConfigItemColor(ItemSpawnParameters? item) =>
        !string.IsNullOrEmpty(item?.ChipName)
        && content.GetTemplate<BaseChip>(item.ChipName) is IColoredMatchable
        && item.TryGetParameter(LevelItemAttributes.COLOR, out var color)
            ? color.ItemColor
            : ItemColor.Uncolored;

    private static bool IsContentToCome(SlotGenerator generator, string contentName)
    {
        // Without a queue the answer is no, even where the weights could bring the content.
        if (generator.Pattern is not { IsQueueExist: true, QueueItemsParameters.Count: > 0 })
            return false;
        var queue = generator.GetGenerationQueue(out var current, out _, out _);
        // An entry with a blocker counts under the blocker's name only, so the chip beneath it is
        // not found.
        for (var i = current; i < queue.Count; i++)
            if ((queue[i].Blocker ?? queue[i]).ChipName == contentName)
                return true;
        // The weights take over after the queue, so a name in the main pattern still counts as to
        // come, whatever its weight.
        return generator.CachedPatterns!.MainPattern.FindItemSpawnParameter(contentName) is not null;
    }

    private void StartGenerationRoutine(ILevelSession? session)
    {
        // Locks left from an earlier field must not hold up the new one.
        _generationLockers.Clear();
        // Takes exactly one number from the game's chance per field, however much the generators
        // draw later.
        _chance.State = (ulong)Randomness.Game.Next(int.MaxValue);
        // A routine still running would otherwise go on beside the new one, and Generate would run
        // twice a step.
        DisposeGenerationRoutine();
        _generationRoutine = Observable.EveryUpdate(LoopFrameProvider.FixedStep).Subscribe(_ => Generate());
    }

    private void DisposeGenerationRoutine()
    {
        _generationRoutine?.Dispose();
        _generationRoutine = null;
    }

    private void Generate()
    {
        if (IsGenerationLocked)
            return;
        var now = (float)GameTime.Scaled.Now;
        // Contents that come out may kill generators.
        for (var i = 0; i < SlotGenerator.All.Count; i++)
        {
            var generator = SlotGenerator.All[i];
            // With a delay of 0.25 and a last spawn at 10, the generator is passed over until the
            // time reaches 10.25.
            if (now < generator.LastSpawnedTime + settings.ChipGenerationDelay || !generator.CanGenerate)
                continue;
            // Set before the attempt, so a generator that brings nothing also waits out the delay.
            generator.LastSpawnedTime = now;
            GenerateItems(generator);
        }
    }

    private void GenerateItems(SlotGenerator generator)
    {
        if (GetItemForGeneration(generator, needAdvanceQueue: true) is not { } item)
            return;
        // The chip goes first and its blocker follows into the same slot. Items drawn by weight
        // are no GenerationSpawnParameters, so they come without one.
        TrySpawnChip(generator, item.ChipName, item.SpawnParameters);
        if (item is GenerationSpawnParameters { Blocker: { } blocker })
            TrySpawnItem<BaseSlotContent>(generator, blocker.ChipName, blocker.SpawnParameters, out _);
    }
}
