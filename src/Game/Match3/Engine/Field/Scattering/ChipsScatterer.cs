/*
 * Collects requests to spread chips and carries them out together when ScatterChips is called. For
 * each request it gets target slots, reports the chips that found none, reserves the chip standing
 * in each target, launches the strike effects and hands them to the requester's callback. A
 * reservation can hold a chip against gravity and lists colour chips in TargetColorChips until
 * Release undoes it. Blockers and improvements, registered by slot modifiers, are kept here as
 * well. Initialize must run before scene and session events are heard, and Dispose ends that.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Spreads chips over the field for contents that burst.</summary>
public sealed partial class ChipsScatterer(
    Content content,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IMatch3SessionInfoModule sessionInfoModule,
    Slots slots,
    Match3Field match3Field,
    ColorChipHitterWithSlotDetach colorChipHitterWithSlotDetach,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IngredientPathProvider ingredientPathProvider,
    IFieldActivity fieldActivity) : IInitializable, IDisposable
{
    /// <summary>
    /// The set holds the objects that block a slot, so two blockers on one slot are lifted
    /// independently. An emptied set stays in the dictionary, which is why readers must check its
    /// count and not just its presence.
    /// </summary>
    private readonly Dictionary<Slot, HashSet<object>> _slotsScatteringBlockers = [];
    private readonly Dictionary<Slot, HashSet<object>> _slotsUpperSlotScatteringBlockers = [];
    private readonly HashSet<SlotScattererModifierData> _improvedScatteringPrioritySlots = [];
    private readonly List<ScatteringData> _scatteringData = [];

    /// <summary>Once for each chip that found no place: the source's name and place, and its parameters.</summary>
    public event Action<string, Vector3?, ScatterChipsParameters>? OnUnableToScatterChip;

    /// <summary>Colour chips that something flies to.</summary>
    public HashSet<ColorChip> TargetColorChips { get; } = [];

    /// <summary>
    /// Call it once: a second call would subscribe every handler again and run it twice per event.
    /// </summary>
    public void Initialize()
    {
        match3SceneSubmodule.OnFieldCreated += OnFieldCreated;
        match3SceneSubmodule.OnSlotContentDetached += OnSlotContentDetached;
        match3SceneSubmodule.OnBeforeExplodeSolution += OnBeforeExplodeSolution;
        match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
        match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling += OnChipBeforeChangeParentSlotByFalling;
        sessionInfoModule.OnSessionInfoBaking += OnSessionInfoBaking;
    }

    /// <summary>
    /// Must mirror Initialize line by line, since a handler left behind would still be called and
    /// would keep this object reachable.
    /// </summary>
    public void Dispose()
    {
        match3SceneSubmodule.OnFieldCreated -= OnFieldCreated;
        match3SceneSubmodule.OnSlotContentDetached -= OnSlotContentDetached;
        match3SceneSubmodule.OnBeforeExplodeSolution -= OnBeforeExplodeSolution;
        match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
        match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling -= OnChipBeforeChangeParentSlotByFalling;
        sessionInfoModule.OnSessionInfoBaking -= OnSessionInfoBaking;
    }

    /// <summary>Done at the next fixed step.</summary>
    public void AddChipsToScatter(
        ScatterChipsParameters scatterChipsParameters, Slot parentSlot, string sourceContentName,
        Action<List<StrikeEffect>>? onScatterChips = null) =>
        _scatteringData.Add(new ScatteringData(scatterChipsParameters, parentSlot, sourceContentName, onScatterChips));

    /// <summary>
    /// Requests run in the order in which they were added, and the list is emptied only after the
    /// last one.
    /// </summary>
    public void ScatterChips()
    {
        if (_scatteringData.Count == 0)
            return;
        foreach (var request in _scatteringData)
            Scatter(request);
        _scatteringData.Clear();
    }

    /// <summary>
    /// The same blocker added twice for a slot counts once, so one unblocking lifts it.
    /// </summary>
    public void BlockScatteringToSlot(Slot slot, bool isOnlyForUpSlotScatterers, object blocker)
    {
        var blockers = GetSlotsScatteringBlockersDictionary(isOnlyForUpSlotScatterers);
        if (!blockers.TryGetValue(slot, out var ofSlot))
            blockers.Add(slot, ofSlot = []);
        ofSlot.Add(blocker);
    }

    /// <summary>
    /// The flag selects the dictionary, so it must equal the one used for blocking. An unknown slot
    /// or blocker is ignored.
    /// </summary>
    public void UnblockScatteringToSlot(Slot slot, bool isOnlyForUpSlotScatterers, object blocker) =>
        GetSlotsScatteringBlockersDictionary(isOnlyForUpSlotScatterers).GetValueOrDefault(slot)?.Remove(blocker);

    public Dictionary<Slot, HashSet<object>> GetSlotsScatteringBlockersDictionary(bool isOnlyForUpSlotScatterers) =>
        isOnlyForUpSlotScatterers ? _slotsUpperSlotScatteringBlockers : _slotsScatteringBlockers;

    /// <summary>
    /// Asks the general blockers alone: a slot blocked only with isOnlyForUpSlotScatterers gives
    /// false here.
    /// </summary>
    public bool IsScatteringBlockedByBlockers(Slot slot) => _slotsScatteringBlockers.GetValueOrDefault(slot) is { Count: > 0 };

    public void ImproveScatteringPriorityToSlot(Slot slot, bool isOnlyForUpSlotScatterers) =>
        _improvedScatteringPrioritySlots.Add(new SlotScattererModifierData(slot, isOnlyForUpSlotScatterers));

    /// <summary>
    /// Takes away one matching entry. A slot improved twice with the same flag stays favoured until
    /// this has been called twice.
    /// </summary>
    public void RemoveImproveScatteringPriorityFromSlot(Slot slot, bool isOnlyForUpSlotScatterers)
    {
        if (FindImprovement(slot, isOnlyForUpSlotScatterers) is { } improvement)
            _improvedScatteringPrioritySlots.Remove(improvement);
    }

    /// <summary>
    /// Counts effects already launched; requests still waiting for ScatterChips don't make it true.
    /// </summary>
    public bool IsAnyChipScattering() => _strikeEffectsOnReachData.Count > 0;

    private SlotScattererModifierData? FindImprovement(Slot slot, bool isOnlyForUpSlotScatterers) =>
        _improvedScatteringPrioritySlots.FirstOrDefault(
            improvement => improvement.Slot == slot && improvement.IsOnlyForUpSlotScatterers == isOnlyForUpSlotScatterers);

    private void Scatter(ScatteringData request)
    {
        var parameters = request.ScatterChipsParameters;
        var targets = GetScatterChipsTargets(parameters);
        // With 5 chips wanted and 3 targets found, missing starts at 2 and the event is raised
        // twice.
        for (var missing = parameters.ScatteredChipsAmount - targets.Count; missing > 0; missing--)
            OnUnableToScatterChip?.Invoke(request.SourceContentName, request.ParentSlot.Transform.Position, parameters);
        foreach (var slot in targets)
        {
            // An empty slot first gets a mock chip, so that there is something to reserve. Reserve
            // reads slot.Chip anew and passes over a slot that still has none.
            if (slot.Chip is null)
                AddPlaceholder(slot);
            Reserve(slot.Chip, parameters);
        }
        // Comes after the reservations, so that the targets are already marked when the effects
        // start.
        var launched = CreateAndPlayScatterChipsStrikeEffects(targets, request);
        request.OnScatterChips?.Invoke(launched);
    }

    private MockColorChip? AddPlaceholder(Slot slot) => match3Field.Add(match3ResourcesProvider.MockColorChip, slot, ItemColor.Unknown);

    private void Reserve(BaseChip? chip, ScatterChipsParameters parameters)
    {
        if (chip is null)
            return;
        if (parameters.NeedStopFallingWhileEffectFlying)
            chip.IsGravityBlocked = true;
        if (chip is ColorChip colorChip)
            TargetColorChips.Add(colorChip);
    }

    /// <summary>
    /// Undoes Reserve and needs the same parameters, because gravity is given back only if they had
    /// taken it. A chip that went during the flight is skipped.
    /// </summary>
    private void Release(BaseChip? chip, ScatterChipsParameters parameters)
    {
        if (!chip.Exists())
            return;
        if (parameters.NeedStopFallingWhileEffectFlying)
            chip.IsGravityBlocked = false;
        if (chip is ColorChip colorChip)
            TargetColorChips.Remove(colorChip);
    }

    /// <summary>
    /// Entries of the former field would otherwise keep IsAnyChipScattering true with no flight
    /// left to end it.
    /// </summary>
    private void OnFieldCreated(ILevelSession? session)
    {
        TargetColorChips.Clear();
        _strikeEffectsOnReachData.Clear();
        _waitingForSpawnBonusSlots.Clear();
    }

    private void OnSessionInfoBaking()
    {
        _slotsScatteringBlockers.Clear();
        _improvedScatteringPrioritySlots.Clear();
    }

    private sealed record ScatteringData(
        ScatterChipsParameters ScatterChipsParameters, Slot ParentSlot, string SourceContentName,
        Action<List<StrikeEffect>>? OnScatterChips);
}
