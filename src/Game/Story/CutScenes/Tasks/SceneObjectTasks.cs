using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Finds an object of the interface by its name, below another one. While that is away there is nothing to tell of it, and the graph ends.</summary>
public sealed class FindChildByNameRectTransform : ActionTask
{
    public string ChildName { get; set; } = "";

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void OnExecute()
    {
        if (RequireAgent<RectTransform>().SceneObject.GetComponentsInChildren<RectTransform>().Find(child => child.SceneObject.Name == ChildName) is not { } found)
        {
            GiveUp();
            EndAction(false);
            return;
        }
        SaveAs.Set(Blackboard, found.SceneObject);
        EndAction();
    }
}

/// <summary>Brings something into the scene, as a rule until the graph is over.</summary>
public sealed class InstantiateSceneObject : ActionTask
{
    public TaskParameter<SceneObject> Template { get; set; } = new();

    /// <summary>None for the scene itself.</summary>
    public TaskParameter<SceneObject> Parent { get; set; } = new();

    /// <summary>In the parent.</summary>
    public Vector3 CloneLocalPosition { get; set; }

    /// <summary>In the world.</summary>
    public Vector3 CloneRotation { get; set; }

    /// <summary>The one of its neighbours before which it stands; none to come last.</summary>
    public TaskParameter<SceneObject> SetBefore { get; set; } = new();

    /// <summary>If the agent has an <see cref="ObjectDestructor"/>. Otherwise it stays after the graph, as long as its scene.</summary>
    public bool DestroyAfterFsmFinish { get; set; } = true;

    public TaskParameter<SceneObject> SaveCloneAs { get; set; } = new();

    protected override void OnExecute()
    {
        var clone = Template.Get(Blackboard)!.Create(Parent.Get(Blackboard));
        if (SetBefore.Get(Blackboard).OrNone() is { } neighbour)
            clone.SiblingIndex = neighbour.SiblingIndex;
        clone.Transform.LocalPosition = CloneLocalPosition;
        if (CloneRotation != Vector3.Zero)
            clone.Transform.Rotation = CloneRotation;
        if (DestroyAfterFsmFinish)
            Agent?.GetComponent<ObjectDestructor>()?.AddSceneObject(clone);
        SaveCloneAs.Set(Blackboard, clone);
        EndAction();
    }
}

/// <summary>Finds a part that the object has a name for.</summary>
public sealed class GetChildById : ActionTask
{
    public string ChildId { get; init; } = "";

    public TaskParameter<SceneObject> SaveAs { get; init; } = new();

    protected override void OnExecute()
    {
        SaveAs.Set(Blackboard, RequireAgent<ChildIds>().GetSceneObjectById(ChildId));
        EndAction();
    }
}

/// <summary>Takes one text of a list that the scene has.</summary>
public sealed class GetLocalizationString : ActionTask
{
    public string Id { get; init; } = "";

    public TaskParameter<string> SaveAs { get; init; } = new();

    protected override void OnExecute()
    {
        SaveAs.Set(Blackboard, RequireAgent<LocalizationList>().GetValueById(Id));
        EndAction();
    }
}

/// <summary>Puts something elsewhere, beside what it belongs to.</summary>
public sealed class SetToPositionTransform : ActionTask
{
    public TaskParameter<Vector3> Position { get; init; } = new();

    protected override void OnExecute()
    {
        Agent!.Transform.LocalPosition = Position.Get(Blackboard);
        EndAction();
    }
}

/// <summary>Puts something elsewhere in the world.</summary>
public sealed class SetTransformPosition : ActionTask
{
    public TaskParameter<Vector3> Position { get; init; } = new();

    protected override void OnExecute()
    {
        Agent!.Transform.Position = Position.Get(Blackboard);
        EndAction();
    }
}

/// <summary>Breaks off the graph of another object, such as what an animal does all day.</summary>
public sealed class ResetClip : ActionTask
{
    protected override void OnExecute()
    {
        RequireAgent<GraphRunner>().Stop();
        EndAction();
    }
}

/// <summary>Hands something on to another object, with which it moves and goes from now on. It stays where it is seen.</summary>
public sealed class ChangeParentObject : ActionTask
{
    public TaskParameter<SceneObject> Target { get; init; } = new();

    protected override void OnExecute()
    {
        Agent!.SetParent(Target.Get(Blackboard));
        EndAction();
    }
}

/// <summary>Switches one ability of an object on or off: what moves by itself stands still.</summary>
public sealed class BehaviourSwitcher : ActionTask
{
    public Type? ComponentType { get; init; }

    public bool Enable { get; init; }

    protected override void OnExecute()
    {
        if (Agent?.GetComponents<Component>().Find(component => component.GetType() == ComponentType) is { } found)
            found.Enabled = Enable;
        else
            Log.Warning($"Target object {Agent} doesn't contain component {ComponentType}");
        EndAction();
    }
}
