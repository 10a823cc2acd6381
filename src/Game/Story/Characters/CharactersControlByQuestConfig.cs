using Orvat.Framework;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>The places of the city that have a name, by the parts of it in which they lie.</summary>
public sealed class CharactersControlByQuestConfig : DataAsset
{
    [Authored] private IdMap<string, Waypoint[]> _waypointGroups = new();

    public IReadOnlyList<string> WaypointGroups => _waypointGroups.Keys;

    public IReadOnlyList<Waypoint> GetWaypoints(string group) => _waypointGroups.TryGetValue(group, out var waypoints) ? waypoints : [];

    /// <summary>None, with an error, for a name that no place has.</summary>
    public Vector3? GetWaypointPositionByName(string name)
    {
        foreach (var group in _waypointGroups.Values)
            foreach (var waypoint in group)
                if (waypoint.VisibleName == name)
                    return waypoint.Position;
        Log.Error($"There is no waypoint '{name}'");
        return null;
    }
}

public sealed record Waypoint
{
    public string VisibleName { get; init; } = "";

    public Vector3 Position { get; init; }
}
