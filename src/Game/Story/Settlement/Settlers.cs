using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Settlement.Data;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets people live in the settlement: whoever gets a house moves in, and goes about their day by a graph of their own.</summary>
public sealed class Settlers : FrameworkBehaviour<SettlementModule>
{
    /// <summary>As the graphs call the place where somebody has something to do.</summary>
    private const string Work = "Work";

    [Inject] private SettlementModule _settlement = null!;

    /// <summary>For each house those who live there, with what belongs to them.</summary>
    [Authored] private Dictionary<BuildingId, SceneObject> _households = [];

    /// <summary>Where they stroll.</summary>
    [Authored] private List<Vector3> _ways = [];

    protected override void OnStart()
    {
        var waypoints = _ways.ConvertAll(place => new Waypoint { Position = place });
        foreach (var household in _households.Values)
            foreach (var person in household.GetComponentsInChildren<NavigationCharacterComponent>(includeInactive: true))
            {
                person.AvailableWaypoints = waypoints;
                person.SceneObject.RequireComponent<GraphRunner>().Blackboard.Set(Work, person.SceneObject.Parent!.Find(Work)?.Transform);
            }
        _settlement.OnNewUpgradeProcessCompleted += OnBuilt;
        MoveIn();
    }

    protected override void OnDestroy() => _settlement?.OnNewUpgradeProcessCompleted -= OnBuilt;

    private void OnBuilt(ISettlementBuilding building) => MoveIn();

    private void MoveIn()
    {
        foreach (var (house, household) in _households)
            household.SetActive(_settlement.State.IsBuildingActive((int)house));
    }
}
