using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Keeps what they like for all searches of their day that name nothing else.</summary>
public sealed class CacheAllowedInteractionObjects : ActionTask
{
    internal const string Allowed = "allowedInteractionObjects";

    public InteractionObjectId[] CurrentInteractionObjects { get; init; } = [];

    protected override void OnExecute()
    {
        Blackboard.Set(Allowed, CurrentInteractionObjects);
        EndAction();
    }
}

/// <summary>Looks for things of some kinds that are not too far for them.</summary>
public abstract class InteractionObjectSearchTask : InteractionObjectTask
{
    public enum Choice
    {
        Random = 0,
        Nearest = 1,
        Faraway = 2,
    }

    private const float ShareOfSeen = 0.7f;

    private InteractionObject? _last;

    /// <summary>None for what they like anyway.</summary>
    public InteractionObjectId[] AllowedInteractionObjects { get; init; } = [];

    /// <summary>As far as they go for it.</summary>
    public float Distance { get; init; } = 4.5f;

    /// <summary>Which of several.</summary>
    public Choice SelectAction { get; init; }

    protected List<InteractionObject> Find(Predicate<InteractionObject> suits)
    {
        var allowed = AllowedInteractionObjects;
        if (allowed.Length == 0 && Blackboard.TryGet<InteractionObjectId[]>(CacheAllowedInteractionObjects.Allowed, out var liked))
            allowed = liked;
        return [.. InteractionObject.All.Where(thing =>
            allowed.Contains(thing.Id) && suits(thing) && DistanceTo(thing) < Distance)];
    }

    /// <summary>By chance something else than last time, if there is a choice, and rather what the player sees. Fails where there is nothing.</summary>
    protected void ChooseFrom(List<InteractionObject> found)
    {
        if (SelectAction != Choice.Random && found.Count > 0)
        {
            found.Sort((one, other) => DistanceTo(one).CompareTo(DistanceTo(other)));
            found = [SelectAction == Choice.Nearest ? found[0] : found[^1]];
        }
        if (found.Count > 1)
            found.RemoveAll(thing => thing == _last);
        if (Randomness.Looks.NextFloat() < ShareOfSeen && Camera.Main?.View is { } view
            && found.FindAll(thing => view.Contains(new Vector2(thing.Transform.Position.X, thing.Transform.Position.Y))) is { Count: > 0 } seen)
            found = seen;
        if (found.Count > 0)
            InteractionObject = _last = found[Randomness.Looks.Next(found.Count)];
        EndAction(found.Count > 0);
    }

    private float DistanceTo(InteractionObject thing) => Vector3.Distance(thing.Transform.Position, Character.SceneObject.Transform.Position);
}

/// <summary>Chooses something that they like and that has room for them.</summary>
public sealed class SelectRandomInteractionObject : InteractionObjectSearchTask
{
    protected override void OnExecute() => ChooseFrom(Find(thing => thing.HasFreePlace));
}

/// <summary>Chooses something at which others are.</summary>
public sealed class SelectInteractionObjectInUse : InteractionObjectSearchTask
{
    /// <summary>They want to join in, not to look on.</summary>
    public bool NeedsRoom { get; init; }

    protected override void OnExecute() => ChooseFrom(Find(thing => thing.FindGuest() is not null && (!NeedsRoom || thing.HasFreePlace)));
}

/// <summary>Lists what is there, for a round.</summary>
public sealed class FindInteractionObjectsByMask : InteractionObjectSearchTask
{
    private const string Found = "interactionObjects";

    protected override void OnExecute()
    {
        Blackboard.Set(Found, Find(thing => thing.HasFreePlace));
        EndAction();
    }
}

/// <summary>Chooses what was built since they last looked. Fails when all is as it was.</summary>
public sealed class SelectNewInteractionObject : InteractionObjectTask
{
    private const string KnownThings = "knownInteractionObjects";

    /// <summary>What they see first is no news. It outlives the graph, so that they notice what a scene has built, once that is over.</summary>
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
            if (!Character.CharacterMover.IsOnStage(thing.Transform.Position) && known.Add(thing) && thing.HasFreePlace)
            {
                InteractionObject = thing;
                EndAction();
                return;
            }
        EndAction(false);
    }

    protected override void OnGraphEnd() => _ = Known;
}
