using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Puts somebody where they are needed.</summary>
public abstract class BasePresetCharacterActionTask : BaseCharacterActionTask, IEntranceTask
{
    /// <summary>The yaw; none if they may look anywhere.</summary>
    public float? TargetRotation { get; init; }

    public void Prepare(ICharacter character, CharactersControlByQuestConfig places)
    {
        if (FindTarget(places) is { } target && !IsNear(character, target))
            character.CharacterMover.TeleportToPosition(target);
        if (TargetRotation is { } yaw)
            character.CharacterMover.RotateToPosition(yaw);
    }

    protected abstract Vector3? FindTarget(CharactersControlByQuestConfig places);

    protected override void Act(ICharacter character)
    {
        if (FindTarget(Places) is { } target && !IsNear(character, target))
            FadeOver(character);
        Prepare(character, Places);
    }
}

public sealed class PresetCharacterToWaypoint : BasePresetCharacterActionTask, IWaypointTask
{
    public string PointName { get; init; } = "";

    public IEnumerable<string> Waypoints => [PointName];

    protected override Vector3? FindTarget(CharactersControlByQuestConfig places) => places.GetWaypointPositionByName(PointName);
}

/// <summary>Where nobody stands by themselves.</summary>
public sealed class PresetCharacterToTarget : BasePresetCharacterActionTask
{
    public Vector3 TargetToPosition { get; init; }

    protected override Vector3? FindTarget(CharactersControlByQuestConfig places) => TargetToPosition;
}

/// <summary>Beside something that the scene has found or brought, wherever that is.</summary>
public sealed class TeleportCharacterToTransform : BaseCharacterActionTask
{
    public TaskParameter<SceneObject> Target { get; init; } = new();

    /// <summary>For those who fly, also up.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>The yaw; none if they may look anywhere.</summary>
    public float? TargetRotation { get; init; }

    protected override void Act(ICharacter character)
    {
        if (Target.Get(Blackboard).OrNone() is not { } target)
            return;
        var place = (target.Transform.Position with { Z = 0 }) + Offset;
        if (!IsNear(character, place))
            FadeOver(character);
        character.CharacterMover.TeleportToPosition(place);
        if (TargetRotation is { } yaw)
            character.CharacterMover.RotateToPosition(yaw);
    }
}

/// <summary>Leads somebody over the ways. They pass all places but the last without a stop, and run if they have to hurry.</summary>
public abstract class BaseMoveCharacterActionTask : BaseCharacterActionTask
{
    /// <summary>The yaw that they take in the end; none if they may look anywhere.</summary>
    public float? TargetRotate { get; init; }

    /// <summary>As many times as fast as usual.</summary>
    public float Pace { get; init; } = 1.6f;

    protected override bool IsDone => Character!.CharacterMover.IsPathDone;

    protected override void Act(ICharacter character)
    {
        var mover = character.CharacterMover;
        mover.Speed = mover.DefaultSpeed * Pace;
        mover.SetRoute([.. FindRoute()], TargetRotate);
    }

    protected abstract IEnumerable<Vector3> FindRoute();
}

public sealed class MoveCharacterToWaypointArray : BaseMoveCharacterActionTask, IWaypointTask
{
    public string[] Target { get; init; } = [];

    public IEnumerable<string> Waypoints => Target;

    protected override IEnumerable<Vector3> FindRoute() => Target.Select(GetWaypointByPointName);
}

/// <summary>Leads somebody where nobody goes by themselves, and only this scene wants them.</summary>
public sealed class MoveCharacterToVectorArray : BaseMoveCharacterActionTask
{
    public Vector3[] Target { get; init; } = [];

    protected override IEnumerable<Vector3> FindRoute() => Target;
}

/// <summary>Brings somebody to a person, who waits for them, or to a thing of the scene, wherever that is.</summary>
public sealed class MoveCharacterToTransformTarget : BaseMoveCharacterActionTask
{
    public CharacterId? CharacterTarget { get; init; }

    public TaskParameter<SceneObject> Target { get; init; } = new();

    /// <summary>Between the two of them.</summary>
    public float Distance { get; init; } = 0.55f;

    protected override IEnumerable<Vector3> FindRoute()
    {
        var friend = CharacterTarget is { } id ? CharactersDataLoader.GetCharacterById(id) : null;
        if ((friend?.SceneObject ?? Target.Get(Blackboard)).OrNone() is not { } target)
            return [];
        if (friend is not null)
            friend.IsFree = false;
        var side = Character!.SceneObject.Transform.Position.X < target.Transform.Position.X ? -Distance : Distance;
        return [(target.Transform.Position with { Z = 0 }) + new Vector3(side, 0, 0)];
    }
}

/// <summary>Leads somebody round, from one person or thing to the next without a stop.</summary>
public sealed class MoveCharacterToTransformTargetArray : BaseMoveCharacterActionTask
{
    public CharacterId[] CharacterTargets { get; init; } = [];

    /// <summary>To its left, so that nobody runs into anybody.</summary>
    public float Distance { get; init; } = 0.5f;

    protected override IEnumerable<Vector3> FindRoute() => CharacterTargets.Select(CharactersDataLoader.GetCharacterById).OfType<ICharacter>()
        .Select(person => (person.SceneObject.Transform.Position with { Z = 0 }) - new Vector3(Distance, 0, 0));
}

/// <summary>Changes how fast somebody is who is on their way.</summary>
public sealed class SetCharacterSpeed : BaseCharacterActionTask
{
    /// <summary>As many times as fast as usual.</summary>
    public float Pace { get; init; } = 1;

    protected override void Act(ICharacter character) => character.CharacterMover.Speed = character.CharacterMover.DefaultSpeed * Pace;
}

/// <summary>Waits until everybody has come who was sent somewhere. Who is still far away enters the picture now.</summary>
public sealed class GatherCharacters : BaseCharactersDataLoaderActionTask
{
    /// <summary>What of a figure is seen when its feet are not.</summary>
    private static readonly Vector2 Below = new(0.5f, 1.1f);

    /// <summary>The longest that the player waits for somebody.</summary>
    private const float Patience = 1.8f;

    private readonly List<ICharacter> _people = [];

    public CharacterId[] Characters { get; init; } = [];

    protected override void OnExecute()
    {
        _people.Clear();
        _people.AddRange(Characters.Select(CharactersDataLoader.GetCharacterById).OfType<ICharacter>());
        var view = Camera.Main!.View;
        view = Rect.FromMinMax(view.Min - Below, view.Max + Below with { Y = 0 });
        foreach (var person in _people)
            person.CharacterMover.Hurry(view, Patience);
    }

    protected override void OnUpdate()
    {
        if (_people.All(person => person.CharacterMover.IsPathDone || !person.SceneObject.IsActive))
            EndAction();
    }
}

/// <summary>Lets somebody go in at one place and come out at another.</summary>
public sealed class MoveAndTeleportCharacterToVector : BaseCharacterActionTask
{
    private CancellationTokenSource _end = new();

    public Vector3 TargetBeforeTeleport { get; init; }

    public Vector3 TargetTeleport { get; init; }

    public Vector3 TargetAfterTeleport { get; init; }

    /// <summary>Seconds that nobody sees them.</summary>
    public float DelayBeforeVisibility { get; init; } = 0.5f;

    public float VisibilityTimeAlphaCharacter { get; init; } = 0.25f;

    /// <summary>The yaw that they take in the end; none if they may look anywhere.</summary>
    public float? TargetRotate { get; init; }

    protected override bool IsDone => _end.IsCancellationRequested;

    protected override void Act(ICharacter character)
    {
        _end = new CancellationTokenSource();
        GoThrough(character).Quietly().Forget();
    }

    protected override void OnGraphEnd()
    {
        if (IsDone)
            return;
        _end.Cancel();
        if (Character is not { } character || !character.SceneObject.Exists())
            return;
        character.CharacterMover.TeleportToPosition(TargetAfterTeleport);
        Show(character, true, 0);
    }

    private static void Show(ICharacter character, bool isVisible, float seconds) =>
        character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterVisibility(isVisible, seconds);

    private async ValueTask GoThrough(ICharacter character)
    {
        var mover = character.CharacterMover;
        mover.SetTarget(TargetBeforeTeleport);
        await Wait.Until(() => mover.IsPathDone, _end.Token);
        Show(character, false, VisibilityTimeAlphaCharacter);
        await Wait.Seconds(VisibilityTimeAlphaCharacter + DelayBeforeVisibility, cancellation: _end.Token);
        mover.TeleportToPosition(TargetTeleport);
        Show(character, true, VisibilityTimeAlphaCharacter);
        mover.SetRoute([TargetAfterTeleport], TargetRotate);
        await Wait.Until(() => mover.IsPathDone, _end.Token);
        await _end.CancelAsync();
    }
}

/// <summary>Somebody is away, until a task has them come or until the next visit.</summary>
public sealed class HideCharacterFromTrigger : BaseCharacterActionTask, IEntranceTask
{
    public void Prepare(ICharacter character, CharactersControlByQuestConfig places) => character.SceneObject.SetActive(false);

    protected override void Act(ICharacter character)
    {
        FadeOver(character);
        Prepare(character, Places);
    }
}

public sealed class ShowCharacterFromTrigger : BaseCharacterActionTask
{
    protected override void Act(ICharacter character)
    {
        FadeOver(character);
        character.SceneObject.SetActive(true);
    }
}

/// <summary>Changes how somebody walks until the scene is over.</summary>
public sealed class SetCharacterWalkStyle : BaseCharacterActionTask, IEntranceTask
{
    /// <summary>A switch of the people's state machine; empty for the usual way.</summary>
    public string AnimatorWalkName { get; init; } = "";

    public void Prepare(ICharacter character, CharactersControlByQuestConfig places) => character.Animation.WalkStyle = AnimatorWalkName;

    protected override void Act(ICharacter character) => Prepare(character, Places);
}

/// <summary>Lets somebody stop short, and later go on to wherever they were going.</summary>
public sealed class SetCharacterPauseMovement : BaseCharacterActionTask
{
    public bool PauseMovement { get; init; }

    protected override void Act(ICharacter character) => character.CharacterMover.PauseMoving(PauseMovement);
}

/// <summary>Whether somebody may stroll when the scene is over, until the next visit.</summary>
public sealed class SetCharacterMovementFree : BaseCharacterActionTask
{
    public bool CanMoveFree { get; init; }

    protected override void Act(ICharacter character) => character.CharacterMover.CanMoveFree = CanMoveFree;
}

/// <summary>Lets somebody go about their day again while the scene goes on without them.</summary>
public sealed class SetCharacterFree : BaseCharacterActionTask
{
    protected override void Act(ICharacter character) => character.IsFree = true;
}

/// <summary>Everybody in the city stands still until the scene is over.</summary>
public sealed class LockAllCharacterMovement : BaseCharactersDataLoaderActionTask
{
    protected override void OnExecute()
    {
        CharactersDataLoader.SetAllCharacterMovementFree();
        EndAction();
    }
}

/// <summary>Those whose part in the scene is over go about their day again, while it goes on.</summary>
public sealed class ResetCharactersMovementAndRotationAction : BaseCharactersDataLoaderActionTask
{
    /// <summary>None for all.</summary>
    public CharacterId[] Characters { get; init; } = [];

    /// <summary>They turn to the player first.</summary>
    public bool IsAllCharacterRotate { get; init; }

    protected override void OnExecute()
    {
        CharactersDataLoader.ResetCharactersMovementAndRotations(IsAllCharacterRotate, Characters);
        EndAction();
    }
}

/// <summary>Nobody runs or creeps any more.</summary>
public sealed class ResetCharactersSpeedAction : BaseCharactersDataLoaderActionTask
{
    protected override void OnExecute()
    {
        CharactersDataLoader.ResetCharactersSpeed();
        EndAction();
    }
}

/// <summary>Whatever anybody was doing, they stop and stand there.</summary>
public sealed class ResetAllCharactersAnimation : BaseCharactersDataLoaderActionTask
{
    protected override void OnExecute()
    {
        CharactersDataLoader.SetAllCharacterDefaultAnimation();
        EndAction();
    }
}
