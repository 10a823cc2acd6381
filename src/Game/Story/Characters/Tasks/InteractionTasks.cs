using Engine.Animation;
using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Has to do with the thing that the person has chosen, which the tasks of a graph hand on to each other.</summary>
public abstract class InteractionObjectTask : CharacterBehaviourTask
{
    private const string Chosen = "interactionObject";

    protected InteractionObject? InteractionObject
    {
        get => FindIn(Blackboard);
        set => Blackboard.Set(Chosen, value);
    }

    protected InteractionData? Place => InteractionObject?.PlaceOf(Character);

    internal static InteractionObject? FindIn(Blackboard blackboard) =>
        blackboard.TryGet<InteractionObject>(Chosen, out var found) ? found.OrNone() : null;
}

/// <summary>Chooses something that they like and that has room for them; something else than last time, if there is a choice. Fails where there is nothing.</summary>
public sealed class SelectRandomInteractionObject : InteractionObjectTask
{
    private InteractionObject? _last;

    public InteractionObjectId[] AllowedInteractionObjects { get; init; } = [];

    /// <summary>As far as they go for it.</summary>
    public float Distance { get; init; } = 4.5f;

    protected override void OnExecute()
    {
        var place = Character.SceneObject.Transform.Position;
        var found = InteractionObject.All.Where(thing =>
            AllowedInteractionObjects.Contains(thing.Id) && thing.HasFreePlace && Vector3.Distance(thing.Transform.Position, place) < Distance).ToList();
        if (found.Count > 1)
            found.RemoveAll(thing => thing == _last);
        if (found.Count == 0)
        {
            EndAction(false);
            return;
        }
        InteractionObject = _last = found[Randomness.Looks.Next(found.Count)];
        EndAction();
    }
}

/// <summary>Chooses what was built since they last looked. Fails when all is as it was.</summary>
public sealed class SelectNewInteractionObject : InteractionObjectTask
{
    private const string KnownThings = "knownInteractionObjects";

    /// <summary>What they see first is no news. It outlives the graph, so that they notice what a scene has built.</summary>
    private HashSet<InteractionObject> Known
    {
        get
        {
            if (!Blackboard.TryGet<HashSet<InteractionObject>>(KnownThings, out var known))
                Blackboard.Set(KnownThings, known = [.. InteractionObject.All]);
            return known;
        }
    }

    protected override void OnExecute()
    {
        var known = Known;
        foreach (var thing in InteractionObject.All)
            if (known.Add(thing) && thing.HasFreePlace)
            {
                InteractionObject = thing;
                EndAction();
                return;
            }
        EndAction(false);
    }

    protected override void OnGraphEnd() => _ = Known;
}

public sealed class CheckSelectedInteractionObjectID : ConditionTask
{
    public InteractionObjectId Obj { get; init; }

    protected override bool OnCheck() => InteractionObjectTask.FindIn(Blackboard)?.Id == Obj;
}

/// <summary>They sit or stand at what they have chosen.</summary>
public sealed class CheckIsOnInteraction : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<CharacterSeat>().IsTaken;
}

/// <summary>Keeps a place there for them, at the latest until the graph is over. Fails where all are taken.</summary>
public sealed class EnterToInteractionObject : InteractionObjectTask
{
    private InteractionObject? _taken;

    protected override void OnExecute()
    {
        _taken?.Exit(Character);
        _taken = InteractionObject;
        EndAction(_taken?.Enter(Character) is not null);
    }

    protected override void OnGraphEnd()
    {
        _taken?.Exit(Character);
        if (RequireAgent<CharacterSeat>() is not { IsTaken: true } seat)
            return;
        seat.Leave();
        Character.Animation.ResetAnimationTriggers();
    }
}

/// <summary>Walks there. Fails where no way leads near their place.</summary>
public sealed class MoveToInteractionTargetPoint : InteractionObjectTask
{
    private const float Near = 0.9f;

    protected override void OnExecute()
    {
        if (Place?.Target is { } target)
            Character.CharacterMover.SetTarget(target.Position);
        else
            EndAction(false);
    }

    protected override void OnUpdate()
    {
        if (!Character.CharacterMover.IsPathDone)
            return;
        var way = (Place?.Target.OrNone()?.Position ?? new Vector3(float.MaxValue)) - Character.SceneObject.Transform.Position;
        var isNear = new Vector2(way.X, way.Y).Length() < Near;
        if (!isNear)
            InteractionObject?.Exit(Character);
        EndAction(isNear);
    }
}

/// <summary>Sits down, gets on or steps up to it, and turns as one does there.</summary>
public sealed class RotateCharacterToInteractionObjectVector : InteractionObjectTask
{
    protected override void OnExecute()
    {
        if (Place is not { } place)
        {
            EndAction(false);
            return;
        }
        RequireAgent<CharacterSeat>().GetOn(place);
        Character.CharacterMover.RotateToPosition(place.Rotation);
    }

    protected override void OnUpdate()
    {
        if (!RequireAgent<CharacterSeat>().IsMoving)
            EndAction();
    }
}

/// <summary>Back to the ways, and others may come.</summary>
public sealed class ExitFromInteractionObject : InteractionObjectTask
{
    protected override void OnExecute()
    {
        Character.Animation.ResetAnimationTriggers();
        RequireAgent<CharacterSeat>().GetOff();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (RequireAgent<CharacterSeat>().IsTaken)
            return;
        InteractionObject?.Exit(Character);
        InteractionObject = null;
        EndAction();
    }
}

/// <summary>What there is to find at their place is there.</summary>
public sealed class InteractionObjectIsEnabled : ConditionTask
{
    protected override bool OnCheck() =>
        InteractionObjectTask.FindIn(Blackboard)?.PlaceOf(RequireAgent<ICharacter>())?.Transform.OrNone()?.SceneObject.IsActive == true;
}

/// <summary>Lets appear what there is to find at their place.</summary>
public sealed class InteractionObjectEnable : InteractionObjectTask
{
    protected override void OnExecute()
    {
        Place?.Transform.OrNone()?.GetComponent<IView>()?.Show();
        EndAction();
    }
}

/// <summary>Takes away what they found at their place, for a while.</summary>
public sealed class InteractionObjectDisable : InteractionObjectTask
{
    /// <summary>Seconds until it is there again by itself.</summary>
    public float ReactivateTime { get; init; } = 40;

    protected override void OnExecute()
    {
        if (Place?.Transform.OrNone()?.GetComponent<IView>() is { } view)
        {
            view.Hide();
            GameTimer.After(ReactivateTime, view.Show, owner: InteractionObject);
        }
        EndAction();
    }
}

/// <summary>Lets the thing itself move.</summary>
public sealed class InteractionObjectPlayTimeline : InteractionObjectTask
{
    private TimelinePlayer? _timeline;

    public bool WaitActionFinish { get; init; } = true;

    protected override void OnExecute()
    {
        _timeline = InteractionObject?.GetComponent<TimelinePlayer>();
        _timeline?.Play();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (!WaitActionFinish || !_timeline.Exists() || !_timeline.IsPlaying)
            EndAction();
    }
}
