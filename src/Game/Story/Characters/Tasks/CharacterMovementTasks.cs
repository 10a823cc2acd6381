using Orvat.DeveVudodad.Characters.Impl;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Puts somebody where they are needed. Whoever is put somewhere by a scene that waits stands there already when the player comes.</summary>
public sealed class PresetCharacterToWaypoint : BaseCharacterActionTask, IWaypointTask
{
    private const float Near = 0.05f;

    public string PointName { get; init; } = "";

    /// <summary>The yaw; none if they may look anywhere.</summary>
    public float? TargetRotation { get; init; }

    public IEnumerable<string> Waypoints => [PointName];

    /// <summary>Also before the scene begins.</summary>
    public void Place(ICharacter character, CharactersControlByQuestConfig places)
    {
        if (places.GetWaypointPositionByName(PointName) is { } target && !IsNear(character, target))
            character.CharacterMover.TeleportToPosition(target);
        if (TargetRotation is { } yaw)
            character.CharacterMover.RotateToPosition(yaw);
    }

    protected override void Act(ICharacter character) => Place(character, Places);

    private static bool IsNear(ICharacter character, Vector3 target)
    {
        var way = character.SceneObject.Transform.Position - target;
        return new Vector2(way.X, way.Y).Length() <= Near;
    }
}

/// <summary>Lets somebody walk to one place after the other.</summary>
public sealed class MoveCharacterToWaypointArray : BaseCharacterActionTask, IWaypointTask
{
    public string[] Target { get; init; } = [];

    /// <summary>The yaw that they take in the end; none if they may look anywhere.</summary>
    public float? TargetRotate { get; init; }

    /// <summary>As many times as fast as usual.</summary>
    public float Pace { get; init; } = 1.6f;

    public IEnumerable<string> Waypoints => Target;

    protected override bool IsDone => Character!.CharacterMover.IsPathDone;

    protected override void Act(ICharacter character)
    {
        var mover = character.CharacterMover;
        mover.Speed = mover.DefaultSpeed * Pace;
        mover.SetRoute([.. Target.Select(GetWaypointByPointName)], TargetRotate);
    }
}
