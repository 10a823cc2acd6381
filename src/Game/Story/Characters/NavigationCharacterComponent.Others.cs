namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Keeps out of the way of others.</summary>
public sealed partial class NavigationCharacterComponent
{
    private const float SideBySide = 0.05f;

    /// <summary>Of those who let somebody go ahead.</summary>
    private const float SlowSteps = 0.45f;

    /// <summary>What somebody needs around them.</summary>
    private const float Room = 0.45f;

    /// <summary>What those who play a scene need around them.</summary>
    private const float Stage = 1.2f;

    /// <summary>Whoever is nearer than that to somebody on the same way hides them, or is hidden.</summary>
    private static readonly Vector2 Figure = new(0.35f, 0.45f);

    public bool IsOnStage(Vector3 position) => IsTaken(position, room: 0);

    public Vector3? GetRandomWayPointPosition(IReadOnlyCollection<string> without)
    {
        var place = Randomness.Looks.Next(Math.Max(1, AvailableWaypoints.Count));
        for (var i = 0; i < AvailableWaypoints.Count; i++)
        {
            var waypoint = AvailableWaypoints[(place + i) % AvailableWaypoints.Count];
            if (!without.Contains(waypoint.VisibleName) && Vector3.DistanceSquared(waypoint.Position, _target) > Room * Room && !IsTaken(waypoint.Position))
                return waypoint.Position;
        }
        return null;
    }

    /// <summary>Somebody else stands there or is on the way. Those who play a scene need more room than others.</summary>
    private bool IsTaken(Vector3 position, float room = Room)
    {
        var people = SceneObject.Parent?.Children ?? [];
        for (var i = 0; i < people.Count; i++)
        {
            if (people[i] == SceneObject || people[i].GetComponent<NavigationCharacterComponent>() is not { } person)
                continue;
            var (place, needed) = person._character is { IsFree: false } ? (person.Goal, Stage) : (person._target, room);
            var way = new Vector2(place.X - position.X, place.Y - position.Y);
            // Nobody stands before those who sit.
            if (people[i].GetComponent<CharacterSeat>() is { IsTaken: true })
                way.Y /= 2;
            if (way.LengthSquared() < needed * needed)
                return true;
        }
        return false;
    }

    /// <summary>Two stroll the same way, and one of them would go hidden all along. Of those who are side by side that is the farther one.</summary>
    private bool IsBehindSomebody()
    {
        if (_character is not { IsFree: true })
            return false;
        var people = SceneObject.Parent?.Children ?? [];
        for (var i = 0; i < people.Count; i++)
        {
            if (people[i] == SceneObject || !people[i].IsActive || people[i].GetComponent<NavigationCharacterComponent>() is not { _isWalking: true, _character.IsFree: true } person
                || Vector2.Dot(person._walker.Velocity, _walker.Velocity) <= 0)
                continue;
            var way = new Vector2(person.Transform.Position.X - Transform.Position.X, person.Transform.Position.Y - Transform.Position.Y);
            if (MathF.Abs(way.X) >= Figure.X || MathF.Abs(way.Y) >= Figure.Y)
                continue;
            // Along what both have in common, so that only one of them waits.
            var lead = Vector2.Dot(way, Vector2.Normalize(_walker.Velocity + person._walker.Velocity));
            if (MathF.Abs(lead) > SideBySide ? lead > 0 : way.Y < 0)
                return true;
        }
        return false;
    }
}
