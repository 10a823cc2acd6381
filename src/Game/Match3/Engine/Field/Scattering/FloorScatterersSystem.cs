/*
 * Keeps one budget of floors for all scatterers of a kind. OnLevelCreate sets it from the level
 * goal, using the floor of the first registered scatterer, so scatterers must be added before that
 * event. Each throw then goes through TryScatterFloorFromScatterer, which trims it to the budget,
 * passes it to FloorScatterer and turns the scatterers off when nothing is left.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>Lets the scatterers of one kind throw no more floors than the goal needs.</summary>
public sealed class FloorScatterersSystem<T> : IDisposable where T : class, IFloorScattererContent, ITurnOffAble
{
    private readonly IMatch3Scene _match3SceneSubmodule;
    private readonly IMatch3SessionInfoModule _match3SessionInfoModule;
    private readonly FloorScatterer _floorScatterer;
    private readonly Slots _slots;
    private readonly List<T> _scatterers = [];
    private int _remainingChipsToScatter;

    public FloorScatterersSystem(
        IMatch3Scene match3SceneSubmodule, IMatch3SessionInfoModule match3SessionInfoModule, FloorScatterer floorScatterer, Slots slots)
    {
        _match3SceneSubmodule = match3SceneSubmodule;
        _match3SessionInfoModule = match3SessionInfoModule;
        _floorScatterer = floorScatterer;
        _slots = slots;
        _match3SceneSubmodule.OnLevelCreate += OnLevelCreate;
    }

    public void Dispose() => _match3SceneSubmodule.OnLevelCreate -= OnLevelCreate;

    public void AddScatterer(T scatterer) => _scatterers.Add(scatterer);

    public void RemoveScatterer(T scatterer) => _scatterers.Remove(scatterer);

    /// <summary>Once the goal has its floors, all scatterers are turned off.</summary>
    public void TryScatterFloorFromScatterer(T scatterer, ScatterFloorsParameters scatterFloorsParameters)
    {
        if (_remainingChipsToScatter < 1)
            return;
        // The parameters are a struct passed by value, so the caller's amount stays as it was.
        // With 3 remaining and 5 asked for, 3 are thrown and the budget drops to 0.
        scatterFloorsParameters.ScatteredFloorsAmount = Math.Min(scatterFloorsParameters.ScatteredFloorsAmount, _remainingChipsToScatter);
        _floorScatterer.ScatterFloors(scatterer as BaseSlotContent, scatterFloorsParameters);
        _remainingChipsToScatter -= scatterFloorsParameters.ScatteredFloorsAmount;
        if (_remainingChipsToScatter >= 1)
            return;
        // Walks a copy, so that a scatterer may remove itself from the list while it is being
        // turned off.
        foreach (var other in _scatterers.ToArray())
            other.TurnOff();
    }

    private void OnLevelCreate()
    {
        // Stays 0 without a scatterer or a goal for its floor, and then nothing is thrown.
        _remainingChipsToScatter = 0;
        if (_scatterers.FirstOrDefault()?.ScatterFloorsParameters.SpawnedFloor is not { } floor)
            return;
        var goal = _match3SessionInfoModule.CurrentSessionInfo?.GetGoals.OfType<CollectScatteredFloorGoal>()
            .FirstOrDefault(candidate => candidate.IsTarget(floor));
        // Slots that already carry the floor count towards the goal: a count of 20 with 5 such
        // slots leaves 15. A result below 1 is treated as used up.
        if (goal is not null)
            _remainingChipsToScatter = goal.RealCount - _slots.All.Count(slot => slot.HasModifier(floor.EqualContent));
    }
}
