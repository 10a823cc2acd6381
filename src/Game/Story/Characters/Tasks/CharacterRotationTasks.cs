using Engine.Animation;
using Engine.Graphs;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

public sealed class RotateCharacterToPosition : BaseCharacterActionTask
{
    /// <summary>The yaw.</summary>
    public float Target { get; init; }

    protected override void Act(ICharacter character) => character.CharacterMover.RotateToPosition(Target);
}

/// <summary>Turns whoever has a remembered line to where they look while they say it.</summary>
public sealed class RotateCharacterToVectorFromRememberData : BaseCharacterActionTask
{
    public TaskParameter<RememberData> RememberData { get; init; } = new();

    protected override CharacterId Who => RememberData.Get(Blackboard)?.CharacterId ?? CharacterId;

    protected override void Act(ICharacter character)
    {
        if (RememberData.Get(Blackboard) is { } line)
            character.CharacterMover.RotateToPosition(line.CharacterLookTo);
    }
}

/// <summary>Turns somebody towards a place, wherever they stand.</summary>
public sealed class RotateCharacterToWaypoint : BaseCharacterActionTask
{
    public string PointName { get; init; } = "";

    protected override void Act(ICharacter character) => character.CharacterMover.RotateToTarget(GetWaypointByPointName(PointName));
}

public sealed class RotateCharacterToCharacter : BaseCharacterActionTask
{
    public CharacterId TargetCharacterId { get; init; }

    protected override void Act(ICharacter character)
    {
        if (CharactersDataLoader.GetCharacterById(TargetCharacterId) is { } target)
            character.CharacterMover.RotateToTarget(target.SceneObject.Transform.Position);
    }
}

/// <summary>Turns somebody to a thing that the scene brought along.</summary>
public sealed class RotateCharacterToTransform : BaseCharacterActionTask
{
    public TaskParameter<SceneObject> Target { get; init; } = new();

    protected override void Act(ICharacter character)
    {
        if (Target.Get(Blackboard).OrNone() is { } target)
            character.CharacterMover.RotateToTarget(target.Transform.Position);
    }
}

/// <summary>Lets people turn to each other, or to a place where something happens.</summary>
public sealed class RotateCharactersGroupToTarget : BaseCharactersDataLoaderActionTask
{
    private float _longestDelay;

    public CharacterId[] Characters { get; init; } = [];

    /// <summary>In the world; none for the middle of them all.</summary>
    public Vector3? Target { get; init; }

    /// <summary>Each takes another moment to notice, at most so many seconds.</summary>
    public float RandomDelay { get; init; } = 0.5f;

    public bool WaitActionIsFinish { get; init; }

    protected override void OnExecute()
    {
        _longestDelay = 0;
        var people = Characters.Select(CharactersDataLoader.GetCharacterById).OfType<ICharacter>().ToList();
        var target = Target ?? people.Aggregate(Vector3.Zero, (sum, person) => sum + person.SceneObject.Transform.Position) / Math.Max(1, people.Count);
        foreach (var person in people)
        {
            person.IsFree = false;
            var delay = Randomness.Looks.Range(0, RandomDelay);
            _longestDelay = Math.Max(_longestDelay, delay);
            person.CharacterMover.RotateToTarget(target, delay);
        }
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (!WaitActionIsFinish || ElapsedTime >= _longestDelay)
            EndAction();
    }
}

/// <summary>
/// Lets somebody's eyes follow another person, a thing of the scene, or something in the city, on which the task acts then. They do so until the scene is over,
/// or until the same task has nothing to look at for them.
/// </summary>
public sealed class CharacterLookAtTarget : BaseCharacterActionTask
{
    public CityObjectId? CityObjectId { get; init; }

    public CharacterId? CharacterTarget { get; init; }

    public TaskParameter<SceneObject> TargetRotationTransform { get; init; } = new();

    /// <summary>How far above its foot they look.</summary>
    public float OffsetY { get; init; }

    /// <summary>1 to look straight at it, less for a glance.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>Seconds that their head takes, for which the scene waits; none to look up as quickly as usual, while it goes on.</summary>
    public float? TimeRotation { get; init; }

    public Ease Curve { get; init; } = Ease.InOutSine;

    protected override bool IsDone => ElapsedTime >= (TimeRotation ?? 0);

    protected override void Act(ICharacter character)
    {
        character.Animation.TimeRotation = TimeRotation ?? character.Animation.DefaultTimeRotation;
        if (FindTarget().OrNone() is { } target)
            character.Animation.SetLookAtTarget(target, OffsetY, Weight, Curve);
        else
            character.Animation.SetDefaultLookAt(Curve);
    }

    private Transform? FindTarget() => this switch
    {
        { CityObjectId: { } id } => RequireAgent<CityLayer>().GetCityObjectById((int)id).Transform,
        { CharacterTarget: { } id } => CharactersDataLoader.GetCharacterById(id)?.SceneObject.Transform,
        _ => TargetRotationTransform.Get(Blackboard)?.Transform,
    };
}
