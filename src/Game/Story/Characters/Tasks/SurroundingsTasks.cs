using System.Collections;
using Engine.Graphs;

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

/// <summary>A list has at least so many things in it.</summary>
public sealed class CheckArrayLength : ConditionTask
{
    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    public int Counter { get; init; } = 1;

    protected override bool OnCheck() => Blackboard.TryGet<ICollection>(TargetList, out var list) && list.Count >= Counter;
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
