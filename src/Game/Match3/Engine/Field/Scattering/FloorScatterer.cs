/*
 * Chooses slots for a number of floors, sends one flight to each and lays the floor when the
 * flight arrives. ScatterFloors picks the targets and reports the shortfall, Throw launches a
 * flight with its two handlers, and Lay creates the floor hidden and shows it after a delay. The
 * dictionary of flights ties these steps together: a slot listed there can't be chosen again until
 * its flight lands or is killed. Favoured and blocked slots come from outside and are forgotten
 * when session info is baked.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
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
    /// <summary>Where floors are flying to, by their flights.</summary>
    private readonly Dictionary<StrikeEffect, Slot> _flights = [];

    /// <summary>
    /// Holds slots, not the modifiers that favour them, so a single removal ends the favour. The
    /// set of blocked slots works the same way.
    /// </summary>
    private readonly HashSet<Slot> _improvedScatteringPrioritySlots = [];
    private readonly HashSet<Slot> _blockedForScatteringSlots = [];

    /// <summary>Once for each floor that found no place. The source is missing when the place went while the floor was flying.</summary>
    public event Action<BaseSlotContent?, ScatterFloorsParameters>? OnUnableToScatterFloor;

    public void Initialize()
    {
        match3SceneSubmodule.OnFieldCreated += OnFieldCreated;
        sessionInfoModule.OnSessionInfoBaking += OnSessionInfoBaking;
    }

    public void Dispose()
    {
        match3SceneSubmodule.OnFieldCreated -= OnFieldCreated;
        sessionInfoModule.OnSessionInfoBaking -= OnSessionInfoBaking;
    }

    public void ScatterFloors(BaseSlotContent? sourceContent, ScatterFloorsParameters scatterFloorsParameters)
    {
        var targets = ChooseTargets(scatterFloorsParameters.ScatteredFloorsAmount);
        // If 4 floors are asked for and 3 slots are allowed, unable runs from 3 to 4 and the event
        // is raised once, before any flight starts.
        for (var unable = targets.Count; unable < scatterFloorsParameters.ScatteredFloorsAmount; unable++)
            OnUnableToScatterFloor?.Invoke(sourceContent, scatterFloorsParameters);
        foreach (var target in targets)
            Throw(sourceContent, target, scatterFloorsParameters);
    }

    public void ImproveSlotPriority(Slot slot) => _improvedScatteringPrioritySlots.Add(slot);

    public void RemoveSlotPriorityImprove(Slot slot) => _improvedScatteringPrioritySlots.Remove(slot);

    public void BlockScatteringToSlot(Slot slot) => _blockedForScatteringSlots.Add(slot);

    public void RemoveScatteringBlockFromSlot(Slot slot) => _blockedForScatteringSlots.Remove(slot);

    public bool IsAnyFloorScattering() => _flights.Count > 0;

    /// <summary>
    /// Flights of the former field would otherwise keep IsAnyFloorScattering true.
    /// </summary>
    private void OnFieldCreated(ILevelSession? session) => _flights.Clear();

    /// <summary>
    /// Modifiers enter their slots in OnSetup, so marks made before this moment are lost and those
    /// made after it hold.
    /// </summary>
    private void OnSessionInfoBaking()
    {
        _improvedScatteringPrioritySlots.Clear();
        _blockedForScatteringSlots.Clear();
    }

    /// <summary>The favoured slots first, each kind in random order.</summary>
    private List<Slot> ChooseTargets(int count)
    {
        var allowed = slots.All.Where(IsAllowed).ToList();
        // Shuffling has to come before the sort: OrderByDescending is stable, so slots of equal
        // priority keep their random order. Take returns fewer when the list is shorter than
        // count.
        MatchThreeUtils.Shuffle(allowed);
        return [.. allowed.OrderByDescending(GetPriority).Take(count)];
    }

    /// <summary>
    /// A slot passes with no block or a destroyable one, no content over the block and no
    /// destroyable floor yet. The look into the flights keeps a later call from choosing a slot to
    /// which a floor is still flying.
    /// </summary>
    private bool IsAllowed(Slot slot) =>
        slot is { IsImaginary: false, IsUnderHiddenArea: false, IsUnderDestroyingLouvers: false, OverBlockContent: null, Block: null or IDestroyable }
        && !_blockedForScatteringSlots.Contains(slot) && !_flights.ContainsValue(slot) && slot.GetDestroyableFloorContent(0) is null;

    /// <summary>
    /// A favoured slot scores 2 whether or not it is a high-priority target, but it must have
    /// passed IsAllowed first. With scores 0, 2 and 1 and a count of 2, the slots with 2 and 1 are
    /// taken.
    /// </summary>
    private int GetPriority(Slot slot) => _improvedScatteringPrioritySlots.Contains(slot) ? 2 : IsHighPriorityTarget(slot) ? 1 : 0;

    /// <summary>The floor can be reached: by what falls there, or by breaking a single block.</summary>
    private bool IsHighPriorityTarget(Slot slot) => slot.Block is { } block
        ? !clustersSystem.TryGetCluster(block, out _) && block is not IMultiSlotMechanic or IItemGridDynamicSize
        : slot.Chip is not null || fallingTargetSlotProvider.IsExistGeneratorAboveAtAnyDistance(slot);

    private void Throw(BaseSlotContent? source, Slot target, ScatterFloorsParameters parameters)
    {
        // Without a source, or when its slot is gone, the flight starts at the target itself.
        var start = source?.ParentSlot.OrNone() ?? target;
        if (content.EmitEffect(parameters.StrikeEffect, start.Transform) is not { } flight)
            return;
        // The entry and both handlers are in place before Play, so even a flight that arrives at
        // once is handled and cleared.
        _flights.Add(flight, target);
        fieldActivity.Add(flight);
        flight.OnReach += Land;
        // A flight killed on its way only frees its slot and lays no floor.
        flight.OnKillingStarted += Forget;
        flight.SetTarget(target.Transform);
        flight.Play();

        void Land(StrikeEffect _)
        {
            // Runs first to take off the killing handler, so that the Kill below doesn't call
            // Forget a second time.
            Forget();
            if (target.Exists())
            {
                Lay(target, parameters);
                return;
            }
            Log.Exception(new InvalidOperationException("#ChipsScatterer# reachedSlot is null"));
            OnUnableToScatterFloor?.Invoke(null, parameters);
            flight.Kill();
        }

        void Forget()
        {
            flight.OnReach -= Land;
            flight.OnKillingStarted -= Forget;
            _flights.Remove(flight);
            fieldActivity.Remove(flight);
        }
    }

    private void Lay(Slot slot, ScatterFloorsParameters parameters)
    {
        var floor = match3Field.CreateNewContentWithCustomSetupParameters(
            parameters.SpawnedFloor, slot, parameters.LevelParameters, Vector3.Zero);
        // The floor belongs to the slot from now on and is merely invisible while the effect
        // plays.
        floor.HideView();
        content.EmitEffectAndPlay(parameters.OnReachEffect, slot.Transform);
        floor.StartRoutine(ShowLater(floor, parameters.SpawnedFloorHideDuration));
    }

    /// <summary>
    /// Runs as a routine of the floor itself and waits the authored hide duration before showing
    /// it.
    /// </summary>
    private static IEnumerator ShowLater(BaseSlotModifier floor, float delay)
    {
        yield return new WaitSeconds(delay);
        floor.ShowView();
    }
}
