using System.Collections;
using Engine.Animation;
using Engine.Graphs;
using Engine.Navigation;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Looks round for others who have time, the nearest first.</summary>
public sealed class CheckLineOfSight : CharacterBehaviourTask
{
    private const string Characters = "characters";

    public float Distance { get; init; } = 2;

    /// <summary>Whoever else is near a place.</summary>
    public static List<ICharacter> FindOthers(ICharacter character, Vector2 place, float distance) =>
    [
        .. character.SceneObject.Parent!.Children.Where(other => other != character.SceneObject && other.IsActive)
            .Select(other => (Character: other.GetComponent<ICharacter>(), Distance: Vector2.Distance(place, new Vector2(other.Transform.Position.X, other.Transform.Position.Y))))
            .Where(other => other.Character is not null && other.Distance < distance).OrderBy(other => other.Distance).Select(other => other.Character!),
    ];

    protected override void OnExecute()
    {
        var place = Character.SceneObject.Transform.Position;
        Blackboard.Set(Characters, FindOthers(Character, new Vector2(place.X, place.Y), Distance).FindAll(other => other.IsFree));
        EndAction();
    }
}

public enum CompareMethod
{
    EqualTo = 0,
    GreaterThan = 1,
    LessThan = 2,
    GreaterOrEqualTo = 3,
    LessOrEqualTo = 4,
}

/// <summary>Has to do with how long a list is. One that nobody has made is empty.</summary>
public abstract class ArrayLengthConditionTask : ConditionTask
{
    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    public CompareMethod CheckType { get; init; }

    protected int Length => Blackboard.TryGet<ICollection>(TargetList, out var list) ? list.Count : 0;

    protected bool Compare(int first, int second) => CheckType switch
    {
        CompareMethod.EqualTo => first == second,
        CompareMethod.GreaterThan => first > second,
        CompareMethod.LessThan => first < second,
        CompareMethod.GreaterOrEqualTo => first >= second,
        _ => first <= second,
    };
}

/// <summary>A list has so many things in it, or more.</summary>
public sealed class CheckArrayLength : ArrayLengthConditionTask
{
    public CheckArrayLength() => CheckType = CompareMethod.GreaterOrEqualTo;

    public int Counter { get; init; } = 1;

    protected override bool OnCheck() => Compare(Length, Counter);
}

/// <summary>A number that the graph remembers is that of the last thing in a list.</summary>
public class CompareArrayLength : ArrayLengthConditionTask
{
    public TaskParameter<int> Counter { get; init; } = new();

    protected sealed override bool OnCheck() => Compare(Counter.Get(Blackboard), Length - 1);
}

/// <summary>Others come behind the one in the list whose number the graph remembers.</summary>
public sealed class ArrayLengthCount : CompareArrayLength
{
    public ArrayLengthCount() => CheckType = CompareMethod.LessThan;
}

/// <summary>Counts what is in a list.</summary>
public sealed class GetArrayLength : ActionTask
{
    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    /// <summary>The variable that gets the number.</summary>
    public string SaveAs { get; init; } = "";

    protected override void OnExecute()
    {
        Blackboard.Set(SaveAs, Blackboard.TryGet<ICollection>(TargetList, out var list) ? list.Count : 0);
        EndAction();
    }
}

/// <summary>Takes one thing of a list by its place. Fails where it has gone.</summary>
public sealed class GetSceneObjectById : ActionTask
{
    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    /// <summary>From 0 on; below 0 from the end, so that -1 is the last one.</summary>
    public int Number { get; init; }

    /// <summary>The variable that gets the thing.</summary>
    public string SaveAs { get; init; } = "";

    protected override void OnExecute()
    {
        var thing = Blackboard.TryGet<IList>(TargetList, out var list) && list.Count > 0 ? list[(Number % list.Count + list.Count) % list.Count] : null;
        Blackboard.Set(SaveAs, thing);
        EndAction(thing.Exists());
    }
}

/// <summary>Looks at somebody whom the graph has in a variable.</summary>
public sealed class CharacterBehaviourRotateToCharacter : CharacterBehaviourTask
{
    public string Target { get; init; } = "";

    protected override void OnExecute()
    {
        if (Blackboard.TryGet<Component>(Target, out var other) && other.Exists())
            Character.CharacterMover.RotateToTarget(other.Transform.Position);
        EndAction();
    }
}

/// <summary>They come to something, or leave it.</summary>
public abstract class InteractionTriggerConditionTask : ConditionTask
{
    private const float SecondsBetweenLooks = 0.3f;

    private InteractionObject? _touched;
    private double _nextLook;

    public InteractionObjectId ObjectTag { get; init; }

    public float Distance { get; init; } = 0.6f;

    /// <summary>The variable that gets the thing.</summary>
    public string SaveAs { get; init; } = "passed";

    protected override bool OnCheck()
    {
        if (GameTime.Scaled.Now < _nextLook)
            return false;
        _nextLook = GameTime.Scaled.Now + SecondsBetweenLooks;
        var character = RequireAgent<ICharacter>();
        var (before, now) = (_touched, Touch(character));
        _touched = now;
        if (before == now || Choose(before, now).OrNone() is not { } found)
            return false;
        Blackboard.Set(SaveAs, found);
        return true;
    }

    /// <summary>What they are near to.</summary>
    protected virtual InteractionObject? Touch(ICharacter character) => CheckInteractionTrigger.Find(ObjectTag, character.SceneObject.Transform.Position, Distance);

    /// <summary>Of what they were near to and what they are near to now, what counts; none where nothing does.</summary>
    protected abstract InteractionObject? Choose(InteractionObject? before, InteractionObject? now);
}

/// <summary>They come past something. It counts once, until they have been somewhere else.</summary>
public sealed class CheckInteractionTriggerEnter : InteractionTriggerConditionTask
{
    protected override InteractionObject? Touch(ICharacter character) => character.CharacterMover.IsPathDone ? null : base.Touch(character);

    protected override InteractionObject? Choose(InteractionObject? before, InteractionObject? now) => now;
}

/// <summary>They have left something behind.</summary>
public sealed class CheckInteractionTriggerExit : InteractionTriggerConditionTask
{
    protected override InteractionObject? Choose(InteractionObject? before, InteractionObject? now) => before;
}

/// <summary>They are near something of a kind.</summary>
public sealed class CheckInteractionTrigger : ConditionTask
{
    public InteractionObjectId ObjectTag { get; init; }

    public float Distance { get; init; } = 0.6f;

    public static InteractionObject? Find(InteractionObjectId kind, Vector3 place, float distance)
    {
        for (var i = 0; i < InteractionObject.All.Count; i++)
            if (InteractionObject.All[i] is var thing && thing.Id == kind
                && Vector2.Distance(new Vector2(thing.Transform.Position.X, thing.Transform.Position.Y), new Vector2(place.X, place.Y)) < distance)
                return thing;
        return null;
    }

    protected override bool OnCheck() => Find(ObjectTag, Agent!.Transform.Position, Distance) is not null;
}

/// <summary>Lets something fly ahead, to where others find it.</summary>
public sealed class CharacterBehaviourKick : CharacterBehaviourTask
{
    private const int Draws = 8;

    /// <summary>The variable that has the thing.</summary>
    public string Target { get; init; } = "passed";

    public FloatRange Distance { get; init; } = new(0.8f, 1.5f);

    public float Seconds { get; init; } = 0.9f;

    protected override void OnExecute()
    {
        if (Blackboard.TryGet<InteractionObject>(Target, out var thing) && thing.Exists())
        {
            thing.GetComponent<TimelinePlayer>()?.Play();
            thing.Transform.MoveTo(FindEnd(thing.Transform.Position), Seconds).Play();
        }
        EndAction();
    }

    /// <summary>Away from them, and nowhere from where nobody could bring it back.</summary>
    private Vector3 FindEnd(Vector3 from)
    {
        var side = MathF.Sign(from.X - Character.SceneObject.Transform.Position.X);
        var end = new Vector2(from.X, from.Y);
        for (var i = 0; i < Draws && MathF.Abs(end.X - from.X) < Distance.Min; i++)
            end = Ground.Nearest(new Vector2(from.X + side * Randomness.Looks.Range(Distance.Min, Distance.Max), from.Y + Randomness.Looks.Range(-0.4f, 0.4f)));
        return new Vector3(end, from.Z);
    }
}

/// <summary>Puts whatever there is of a kind into a variable, wherever in the scene it is.</summary>
public sealed class FindAndSaveObjectType : ActionTask
{
    public Type? ComponentType { get; init; }

    public string SaveAs { get; init; } = "";

    protected override void OnExecute()
    {
        var found = Agent!.Scene!.Roots.SelectMany(root => root.GetComponentsInChildren<Component>()).FirstOrDefault(component => component.GetType() == ComponentType);
        Blackboard.Set(SaveAs, found);
        EndAction(found is not null);
    }
}

/// <summary>Turns their eyes to something; without it they look ahead again.</summary>
public sealed class CharacterBehaviourLookAtTarget : CharacterBehaviourTask
{
    /// <summary>A variable that has it.</summary>
    public string Target { get; init; } = "";

    protected override void OnExecute()
    {
        if (Target.Length > 0 && Blackboard.TryGet<Component>(Target, out var target) && target.Exists())
            Character.Animation.SetLookAtTarget(target.Transform);
        else
            Character.Animation.SetDefaultLookAt();
        EndAction();
    }
}

/// <summary>They are getting wet.</summary>
public sealed class CheckIfRains : ConditionTask
{
    private RainCloud? _cloud;

    protected override void OnInit() => _cloud = Agent!.Scene!.Find<RainCloud>();

    protected override bool OnCheck() => _cloud.Exists() && _cloud!.IsOver(Agent!.Transform.Position);
}
