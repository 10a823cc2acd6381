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

/// <summary>Sees that somebody not far away has a certain thing in their hand. Fails where nobody has.</summary>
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
            other.IsFree && other.SceneObject.GetComponent<CharacterPropsComponent>() is { } carries && Array.Exists(Props, props => carries.GetProps(props) is not null));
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
        theirs.DetachPropsFromBodyPartsAndDestroy(loot);
        RequireAgent<CharacterPropsComponent>().AttachPropsToBodyParts(new Props { PropsKey = loot, BodyKey = BodyKey, LocalPosition = LocalPosition });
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
