using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>The story lets them go where they like.</summary>
public sealed class CanMoveFree : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<ICharacter>().CharacterMover.CanMoveFree;
}

/// <summary>Strolls to one of the places that are open to them.</summary>
public sealed class CharacterBehaviourSetRandomTarget : CharacterBehaviourTask
{
    protected override void OnExecute() => Character.CharacterMover.SetRandomTarget();

    protected override void OnUpdate()
    {
        if (Character.CharacterMover.IsPathDone)
            EndAction();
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

/// <summary>Somebody else on foot comes near, and both have time for a word.</summary>
public sealed class CharacterBehaviourCheckIfMeets : ConditionTask
{
    protected override void OnInit() => RequireAgent<CharacterCompany>().TakeLeave();

    protected override bool OnCheck() => RequireAgent<CharacterCompany>().IsMeeting();
}

/// <summary>Turns to whom they have met, and lets them speak first if they were quicker.</summary>
public sealed class CharacterBehaviourTurnToFriend : CharacterBehaviourTask
{
    private const float Turn = 0.2f;

    /// <summary>As long as the first one speaks.</summary>
    public float WaitForFriend { get; init; } = 1.5f;

    protected override void OnExecute() => OnUpdate();

    protected override void OnUpdate()
    {
        var company = RequireAgent<CharacterCompany>();
        if (company.Friend.Exists())
            Character.CharacterMover.RotateToTarget(company.Friend.Transform.Position);
        if (ElapsedTime >= (company.IsFirst ? Turn : WaitForFriend))
            EndAction();
    }
}

public sealed class CharacterBehaviourTakeLeave : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        RequireAgent<CharacterCompany>().TakeLeave();
        EndAction();
    }
}
