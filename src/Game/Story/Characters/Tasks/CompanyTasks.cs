using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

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

/// <summary>Steps back from whom they have met, who does the same.</summary>
public sealed class CharacterBehaviourStepBack : CharacterBehaviourMoveTask
{
    /// <summary>Between the two in the end.</summary>
    public float Distance { get; init; } = 1.5f;

    protected override void OnExecute()
    {
        if (RequireAgent<CharacterCompany>().Friend.OrNone() is not { } friend)
        {
            EndAction(false);
            return;
        }
        var (place, other) = (Agent!.Transform.Position, friend.Transform.Position);
        var side = place.X == other.X ? 1 : MathF.Sign(place.X - other.X);
        var middle = Vector3.Lerp(place, other, 0.5f);
        Movement.SetTarget(middle + new Vector3(side * Distance / 2, 0, 0));
    }
}

/// <summary>Both would like to play.</summary>
public sealed class CharacterBehaviourCheckIfPlays : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<CharacterCompany>().CanPlay;
}

/// <summary>They saw the other first, so it is their turn.</summary>
public sealed class CharacterBehaviourCheckIfFirst : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<CharacterCompany>().IsFirst;
}

/// <summary>Throws something to whom they have met, as soon as they stand still. Fails if they don't have it.</summary>
public sealed class CharacterBehaviourThrowToFriend : CharacterBehaviourTask
{
    private const string Throw = "Throw";
    private const float Release = 0.4f;
    private const float Flight = 0.6f;
    private const float Patience = 0.15f;

    private float? _swing;
    private bool _isThrown;

    public PropsId PropsKey { get; init; }

    protected override void OnExecute()
    {
        _swing = null;
        _isThrown = false;
        if (!RequireAgent<CharacterPropsComponent>().Holds(PropsKey) || RequireAgent<CharacterCompany>() is not { CanPlay: true, Friend: not null })
            EndAction(false);
    }

    protected override void OnUpdate()
    {
        if (_swing is not { } swing)
        {
            Aim();
            return;
        }
        if (!_isThrown && ElapsedTime >= swing + Release && RequireAgent<CharacterCompany>().Friend.OrNone()?.GetComponent<CharacterPropsComponent>() is { } friend)
        {
            _isThrown = true;
            RequireAgent<CharacterPropsComponent>().ThrowProps(PropsKey, friend.Hands, Flight);
        }
        if (ElapsedTime < swing + Release + Flight + Patience)
            return;
        RequireAgent<CharacterPropsComponent>().DropProps(PropsKey);
        EndAction();
    }

    /// <summary>Nobody catches while they walk.</summary>
    private void Aim()
    {
        if (RequireAgent<CharacterCompany>() is not { CanPlay: true, Friend: { } friend })
        {
            EndAction(false);
            return;
        }
        if (!friend.SceneObject.RequireComponent<ICharacter>().CharacterMover.IsPathDone)
            return;
        _swing = ElapsedTime;
        Character.CharacterMover.RotateToTarget(friend.Transform.Position);
        Character.Animation.PlayAnimation(Throw);
    }
}

/// <summary>Waits for what the other throws, and catches it. Fails when the other has gone or thinks of something else.</summary>
public sealed class CharacterBehaviourCatchFromFriend : CharacterBehaviourTask
{
    private const string Catch = "Catch";
    private const float Reach = 0.15f;
    private const float Patience = 9;

    private bool _hasCaught;

    public Props Props { get; init; } = new();

    protected override void OnExecute()
    {
        if (RequireAgent<CharacterCompany>().Friend.OrNone() is { } friend)
            Character.CharacterMover.RotateToTarget(friend.Transform.Position);
        Character.Animation.PlayAnimation(Catch);
    }

    protected override void OnUpdate()
    {
        if (RequireAgent<CharacterCompany>() is not { CanPlay: true, Friend: { } friend } || ElapsedTime > Patience)
        {
            Character.Animation.ResetAnimationTriggers();
            EndAction(false);
            return;
        }
        var theirs = friend.GetComponent<CharacterPropsComponent>()!;
        var mine = RequireAgent<CharacterPropsComponent>();
        // Whoever thought of something else meanwhile finds it at their feet.
        if (theirs.Holds(Props.PropsKey) || theirs.GetProps(Props.PropsKey) is not { } thing || MathF.Abs(thing.Transform.Position.X - Agent!.Transform.Position.X) > Reach)
            return;
        mine.TakePropsFrom(theirs, Props);
        _hasCaught = true;
        EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (_hasCaught)
            RequireAgent<CharacterPropsComponent>().DetachPropsFromBodyPartsAndDestroy(Props.PropsKey);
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

/// <summary>Does something to somebody, whose own graph may react to it.</summary>
public sealed class InvokeMiniCutSceneEvent : ActionTask
{
    public string EventName { get; init; } = "";

    protected override void OnExecute()
    {
        RequireAgent<MiniCutScene>().InvokeMiniCutScene(EventName);
        EndAction();
    }
}

/// <summary>Somebody has just done this to them, and they are free to react.</summary>
public sealed class CheckEventCharacterIsFree : ConditionTask
{
    public string EventName { get; init; } = "";

    protected override bool OnCheck() => RequireAgent<MiniCutScene>().TryTake(EventName);
}

/// <summary>Sees that somebody not far away has a certain thing in their hand. Fails where nobody has. A bird that only brings a letter doesn't count.</summary>
public sealed class CharacterBehaviourSelectWhoCarries : CharacterBehaviourTask
{
    public PropsId[] Props { get; init; } = [];

    public float Distance { get; init; } = 5;

    /// <summary>The variable that gets the person.</summary>
    public string SaveAs { get; init; } = "";

    protected override void OnExecute()
    {
        var place = Character.SceneObject.Transform.Position;
        var found = CheckLineOfSight.FindOthers(Character, new Vector2(place.X, place.Y), Distance).Find(other =>
            other.IsFree && other.SceneObject.GetComponent<MiniCutScene>() is not null
            && other.SceneObject.GetComponent<CharacterPropsComponent>() is { } carries && Array.Exists(Props, props => carries.GetProps(props) is not null));
        Blackboard.Set(SaveAs, found);
        EndAction(found is not null);
    }
}

/// <summary>Takes a thing out of somebody's hand, and has it at the latest until the graph is over. Fails if they have it no more.</summary>
public sealed class CharacterBehaviourSnatch : CharacterBehaviourTask
{
    private PropsId _loot;

    public PropsId[] Props { get; init; } = [];

    /// <summary>The variable that has the person.</summary>
    public string From { get; init; } = "";

    public BodyPartId BodyKey { get; init; }

    public Vector3 LocalPosition { get; init; }

    protected override void OnExecute()
    {
        if (!Blackboard.TryGet<Component>(From, out var owner) || owner.OrNone()?.GetComponent<CharacterPropsComponent>() is not { } theirs
            || Array.Find(Props, props => theirs.GetProps(props) is not null) is not (not PropsId.Dumb and var loot))
        {
            EndAction(false);
            return;
        }
        _loot = loot;
        RequireAgent<CharacterPropsComponent>().TakePropsFrom(theirs, new Props { PropsKey = loot, BodyKey = BodyKey, LocalPosition = LocalPosition });
        EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (_loot is not PropsId.Dumb)
            RequireAgent<CharacterPropsComponent>().DetachPropsFromBodyPartsAndDestroy(_loot);
    }
}

/// <summary>Whatever they carry is gone: put away, dropped or eaten.</summary>
public sealed class CharacterBehaviourRemoveAllObjectsFromCharacter : ActionTask
{
    protected override void OnExecute()
    {
        RequireAgent<CharacterPropsComponent>().DestroyAllProps();
        EndAction();
    }
}

/// <summary>Nobody has called them away: neither a scene nor the player.</summary>
public sealed class CharacterBehaviourCheckIsFree : ConditionTask
{
    protected override bool OnCheck() => Agent.Exists() && Agent.GetComponent<ICharacter>() is { IsFree: true };
}

/// <summary>Puts themselves into a variable, so that others find them there.</summary>
public sealed class CacheCharacterTransformValue : CharacterBehaviourTask
{
    public string SaveAs { get; init; } = "";

    protected override void OnExecute()
    {
        if (!Blackboard.TryGet<Component>(SaveAs, out var known) || !known.Exists())
            Blackboard.Set(SaveAs, Character.SceneObject.Transform);
        EndAction();
    }
}
