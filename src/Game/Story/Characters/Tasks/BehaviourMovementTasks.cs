using Engine.Graphs;
using Engine.Navigation;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Goes somewhere, on foot or in the air, and is done on arrival.</summary>
public abstract class CharacterBehaviourMoveTask : ActionTask
{
    protected ICharacterMovement Movement => RequireAgent<ICharacterMovement>();

    protected sealed override void OnUpdate()
    {
        if (Movement.IsPathDone)
            EndAction();
    }
}

/// <summary>The story lets them go where they like.</summary>
public sealed class CanMoveFree : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<ICharacter>().CharacterMover.CanMoveFree;
}

/// <summary>A scene is played where they are or where they go, and they have no part in it.</summary>
public sealed class CheckIfInTheWay : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<ICharacter>().IsInTheWay;
}

/// <summary>They want something of the player.</summary>
public sealed class CheckIfAsksForSomething : ConditionTask
{
    private IQuestGiverBubbleController? _wish;

    protected override void OnInit() => _wish = RequireAgent<ICharacter>().SceneObject.GetComponentInChildren<IQuestGiverBubbleController>();

    protected override bool OnCheck() => _wish is { IsQuestGiverActive: true };
}

/// <summary>Strolls to one of the places that are open to them.</summary>
public sealed class CharacterBehaviourSetRandomTarget : CharacterBehaviourMoveTask
{
    protected override void OnExecute() => Movement.SetRandomTarget();
}

/// <summary>Goes a little way, here and there, around the place to which it has come from elsewhere.</summary>
public sealed class MoveToRandomPositionInsideArea : CharacterBehaviourMoveTask
{
    private const int Draws = 30;

    private Vector3 _basePosition;

    public float BaseRadius { get; init; } = 1;

    protected override void OnExecute()
    {
        var place = Agent!.Transform.Position;
        if (Vector3.Distance(place, _basePosition) > BaseRadius * 1.5f)
            _basePosition = place;
        for (var i = 0; i < Draws; i++)
        {
            var (up, right) = MathF.SinCos(Randomness.Looks.Range(0, MathF.Tau));
            var target = _basePosition + new Vector3(right, up, 0) * (BaseRadius * MathF.Sqrt(Randomness.Looks.NextFloat()));
            if (!Movement.IsPositionAvailable(target))
                continue;
            Movement.SetTarget(target);
            return;
        }
    }
}

/// <summary>Goes up to somebody or something, also while that moves on. Fails when it can't be reached for long.</summary>
public sealed class CharacterBehaviourMoveToTargetObject : ActionTask
{
    private const float SecondsBetweenLooks = 0.4f;

    private float _nextLook;

    /// <summary>A variable that has it.</summary>
    public string Target { get; init; } = "";

    public float Near { get; init; } = 0.5f;

    public float Patience { get; init; } = 12;

    protected override void OnExecute() => _nextLook = 0;

    protected override void OnUpdate()
    {
        var movement = RequireAgent<ICharacterMovement>();
        if (!Blackboard.TryGet<Component>(Target, out var target) || !target.Exists() || ElapsedTime > Patience)
        {
            EndAction(false);
            return;
        }
        var way = target.Transform.Position - Agent!.Transform.Position;
        if (new Vector2(way.X, way.Y).Length() <= Near)
        {
            EndAction();
        }
        else if (ElapsedTime >= _nextLook)
        {
            _nextLook = ElapsedTime + SecondsBetweenLooks;
            movement.SetTarget(target.Transform.Position);
        }
    }

    protected override void OnStop(bool isInterrupted) => RequireAgent<ICharacterMovement>().StopMove();
}

/// <summary>Goes where the player looks, as long as that is over land.</summary>
public sealed class MoveToRandomPositionInsideScreen : CharacterBehaviourMoveTask
{
    /// <summary>As far from the ways as trees and flowers grow.</summary>
    private const float Coast = 1.2f;

    protected override void OnExecute()
    {
        var view = Camera.Main!.View;
        var place = view.Min + view.Size * new Vector2(Randomness.Looks.NextFloat(), Randomness.Looks.NextFloat());
        if (Vector2.Distance(Ground.Nearest(place), place) < Coast)
            Movement.SetTarget(new Vector3(place, 0));
    }
}

/// <summary>Somebody walks by, too near for a small animal.</summary>
public sealed class CheckIfSomebodyComes : ConditionTask
{
    private SceneObject? _people;

    public float Distance { get; init; } = 0.6f;

    protected override void OnInit() => _people = Agent!.Scene!.Find<BaseCharactersDataLoader>()?.SceneObject;

    protected override bool OnCheck()
    {
        var people = _people?.Children ?? [];
        for (var i = 0; i < people.Count; i++)
        {
            var way = people[i].Transform.Position - Agent!.Transform.Position;
            // What lies behind each other is farther away than it looks.
            if (people[i].IsActive && new Vector2(way.X, way.Y * 2).Length() < Distance)
                return true;
        }
        return false;
    }
}

/// <summary>Strolls no more, or again, at the latest when the graph is over.</summary>
public sealed class CharacterBehaviourSetMovementFree : CharacterBehaviourTask
{
    private bool _isHeld;

    public bool CanMoveFree { get; init; }

    protected override void OnExecute()
    {
        Character.CharacterMover.CanMoveFree = CanMoveFree;
        _isHeld = !CanMoveFree;
        EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (_isHeld)
            Character.CharacterMover.CanMoveFree = true;
    }
}

/// <summary>Stands still, and later goes on to wherever they were going.</summary>
public sealed class CharacterBehaviourSetPauseMovement : CharacterBehaviourTask
{
    public bool PauseMovement { get; init; }

    protected override void OnExecute()
    {
        Character.CharacterMover.PauseMoving(PauseMovement);
        EndAction();
    }
}

public sealed class CharacterBehaviourRotate : CharacterBehaviourTask
{
    /// <summary>The yaw.</summary>
    public float Target { get; init; } = 180;

    protected override void OnExecute()
    {
        Character.CharacterMover.RotateToPosition(Target);
        EndAction();
    }
}

/// <summary>Changes how they walk.</summary>
public sealed class CharacterBehaviourSetWalkStyle : CharacterBehaviourTask
{
    /// <summary>A switch of the people's state machine; empty for the usual way.</summary>
    public string AnimatorWalkName { get; init; } = "";

    protected override void OnExecute()
    {
        Character.Animation.WalkStyle = AnimatorWalkName;
        EndAction();
    }
}

/// <summary>Makes them hurry, or dawdle.</summary>
public sealed class CharacterBehaviourSetSpeed : CharacterBehaviourTask
{
    /// <summary>As many times as fast as usual.</summary>
    public float Pace { get; init; } = 1;

    protected override void OnExecute()
    {
        var mover = Character.CharacterMover;
        mover.Speed = mover.DefaultSpeed * Pace;
        EndAction();
    }
}

/// <summary>They stand, or have come to where they were going.</summary>
public sealed class CharacterBehaviourCheckIsPathDone : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<ICharacterMovement>().IsPathDone;
}

/// <summary>Forgets where they were going.</summary>
public sealed class CharacterBehaviourStopMove : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        Character.CharacterMover.StopMove();
        EndAction();
    }
}
