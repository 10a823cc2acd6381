/*
 * Throws floors onto free slots and creates each floor when its effect lands. ScatterFloors picks
 * the targets, reports the floors that found none, and calls Throw for the rest; the effect's
 * OnReach then leads to the handler that builds the floor. The record of flights ties these steps
 * together: it tells the handler where to build, keeps a second floor from aiming at the same
 * slot, and answers IsAnyFloorScattering. Slots can be preferred or blocked from outside until the
 * next session info is baked. Initialize must run first, as it subscribes to the events that reset
 * this state.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>Throws floors onto slots for the contents that scatter them.</summary>
public sealed class FloorScatterer(
    Content content,
    ClustersSystem clustersSystem,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    Slots slots,
    Match3Field match3Field,
    IFallingTargetSlotProvider fallingTargetSlotProvider,
    IMatch3SessionInfoModule sessionInfoModule,
    IFieldActivity fieldActivity) : IInitializable, IDisposable
{
    /// <summary>The floors in the air, and where each will land.</summary>
    private readonly Dictionary<StrikeEffect, (Slot Target, ScatterFloorsParameters Parameters)> _flights = [];

    /// <summary>
    /// Both sets ignore repeats: marking a slot twice leaves one mark, and one removal undoes it. A
    /// slot in both sets gets no floor, because blocked slots are dropped before the ranking.
    /// </summary>
    private readonly HashSet<Slot> _improvedScatteringPrioritySlots = [];
    private readonly HashSet<Slot> _blockedForScatteringSlots = [];

    /// <summary>Once for each floor that found no place.</summary>
    public event Action<BaseSlotContent?, ScatterFloorsParameters>? OnUnableToScatterFloor;

    public void Initialize()
    {
        match3SceneSubmodule.OnFieldCreated += OnFieldCreated;
        sessionInfoModule.OnSessionInfoBaking += OnSessionInfoBaking;
    }

    /// <summary>
    /// Undoes Initialize. Without it the scene and the session module would go on holding this
    /// object through their events.
    /// </summary>
    public void Dispose()
    {
        match3SceneSubmodule.OnFieldCreated -= OnFieldCreated;
        sessionInfoModule.OnSessionInfoBaking -= OnSessionInfoBaking;
    }

    public void ScatterFloors(BaseSlotContent? sourceContent, ScatterFloorsParameters scatterFloorsParameters)
    {
        var targets = ChooseTargets(scatterFloorsParameters.ScatteredFloorsAmount);
        // Counts on from the targets found up to the amount asked. With 5 floors and 3 targets it
        // runs for 3 and 4, so listeners hear of two floors, before the first throw.
        for (var i = targets.Count; i < scatterFloorsParameters.ScatteredFloorsAmount; i++)
            OnUnableToScatterFloor?.Invoke(sourceContent, scatterFloorsParameters);
        // Without a source, or with a source that has no slot, the effect starts at the target
        // itself.
        foreach (var target in targets)
            Throw(sourceContent?.ParentSlot.OrNone() ?? target, target, scatterFloorsParameters);
    }

    public void ImproveSlotPriority(Slot slot) => _improvedScatteringPrioritySlots.Add(slot);

    public void RemoveSlotPriorityImprove(Slot slot) => _improvedScatteringPrioritySlots.Remove(slot);

    public void BlockScatteringToSlot(Slot slot) => _blockedForScatteringSlots.Add(slot);

    public void RemoveScatteringBlockFromSlot(Slot slot) => _blockedForScatteringSlots.Remove(slot);

    /// <summary>
    /// A floor counts from its throw until its effect lands. The time it then spends hidden is not
    /// included.
    /// </summary>
    public bool IsAnyFloorScattering() => _flights.Count > 0;

    /// <summary>
    /// As an iterator it does nothing when called. The view is hidden once the routine is started,
    /// and shown again after the wait.
    /// </summary>
    private static IEnumerator HideForAWhile(BaseSlotContent floor, float seconds)
    {
        floor.HideView();
        yield return new WaitSeconds(seconds);
        floor.ShowView();
    }

    /// <summary>
    /// Flights of an earlier field must not build on the new one. An effect that still lands
    /// afterwards finds no record and makes no floor.
    /// </summary>
    private void OnFieldCreated(ILevelSession? session) => _flights.Clear();

    /// <summary>
    /// Slot marks last for one session, so those set before this event are lost and have to be set
    /// after it.
    /// </summary>
    private void OnSessionInfoBaking()
    {
        _improvedScatteringPrioritySlots.Clear();
        _blockedForScatteringSlots.Clear();
    }

    /// <summary>Improved slots come first, then those in play; each group in random order.</summary>
    private List<Slot> ChooseTargets(int count)
    {
        // FindAll gives a new list, so the shuffle leaves the order of the field's slots alone.
        var targets = slots.All.FindAll(IsAllowed);
        Randomness.Game.Shuffle(targets);
        // OrderByDescending is stable, so slots of equal rank keep their shuffled order; sorting
        // first and shuffling later would lose the ranks. With ranks 0, 2, 1 and a count of 2, the
        // slots ranked 2 and 1 are taken. Fewer slots than the count gives a shorter list, not an
        // error.
        return
        [
            .. targets.OrderByDescending(slot => _improvedScatteringPrioritySlots.Contains(slot) ? 2 : IsHighPriorityTarget(slot) ? 1 : 0).Take(count),
        ];
    }

    /// <summary>
    /// A slot qualifies if it is real, uncovered, has no destroyable floor and is either without a
    /// block or under one that can be destroyed. The last test keeps out slots that a floor is
    /// already flying to, which do not have that floor yet.
    /// </summary>
    private bool IsAllowed(Slot slot) =>
        slot is { IsImaginary: false, IsUnderHiddenArea: false, IsUnderDestroyingLouvers: false, OverBlockContent: null, Block: null or IDestroyable }
        && slot.GetDestroyableFloorContent(int.MinValue) is null
        && !_blockedForScatteringSlots.Contains(slot)
        && !_flights.Values.Any(flight => flight.Target == slot);

    /// <summary>
    /// A block in a cluster is never high priority. In the pattern, not binds tighter than or, so a
    /// multi-slot block still passes if it is also IItemGridDynamicSize. Without a block, the slot
    /// needs a chip or a generator somewhere above it.
    /// </summary>
    private bool IsHighPriorityTarget(Slot slot) => slot.Block is { } block
        ? !clustersSystem.TryGetCluster(block, out _) && block is not IMultiSlotMechanic or IItemGridDynamicSize
        : slot.Chip is not null || fallingTargetSlotProvider.IsExistGeneratorAboveAtAnyDistance(slot);

    private void Throw(Slot from, Slot target, ScatterFloorsParameters parameters)
    {
        if (content.EmitEffect(parameters.StrikeEffect, from.Transform) is not { } effect)
            return;
        effect.SetTarget(target.Transform);
        // Recorded and subscribed before Play, so that the handler finds the flight even if the
        // effect arrives at once.
        _flights.Add(effect, (target, parameters));
        fieldActivity.Add(effect);
        effect.OnReach += OnStrikeEffectReachTarget;
        effect.Play();
    }

    private void OnStrikeEffectReachTarget(StrikeEffect effect)
    {
        // Unsubscribed first, so that one throw gives one landing even if the same effect object
        // is played again. The activity entry is also released before the check below, or a flight
        // forgotten by OnFieldCreated would count as activity for good.
        effect.OnReach -= OnStrikeEffectReachTarget;
        fieldActivity.Remove(effect);
        if (!_flights.Remove(effect, out var flight))
            return;
        var (target, parameters) = flight;
        // The slot can vanish during the flight. The floor is then reported as having no place,
        // with a null source because the flight does not record one, so listeners must accept
        // null.
        if (!target.Exists())
        {
            Log.Exception(new InvalidOperationException("#ChipsScatterer# reachedSlot is null"));
            OnUnableToScatterFloor?.Invoke(null, parameters);
            effect.Kill();
            return;
        }
        // The floor exists from this moment, though its view is hidden while the landing effect
        // plays. The slot therefore stops being allowed as a target through its floor, now that
        // its flight is gone.
        var floor = match3Field.CreateNewContentWithCustomSetupParameters(
            parameters.SpawnedFloor, target, parameters.LevelParameters, Vector3.Zero);
        content.EmitEffectAndPlay(parameters.OnReachEffect, target.Transform);
        floor.StartRoutine(HideForAWhile(floor, parameters.SpawnedFloorHideDuration));
    }
}
