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

/// <summary>Brings something into the scene until the graph is over.</summary>
public sealed class InstantiateSceneObject : ActionTask
{
    public TaskParameter<SceneObject> Template { get; set; } = new();

    /// <summary>None for the scene itself.</summary>
    public TaskParameter<SceneObject> Parent { get; set; } = new();

    /// <summary>In the parent.</summary>
    public Vector3 CloneLocalPosition { get; set; }

    public TaskParameter<SceneObject> SaveCloneAs { get; set; } = new();

    protected override void OnExecute()
    {
        var clone = Template.Get(Blackboard)!.Create(Parent.Get(Blackboard));
        clone.Transform.LocalPosition = CloneLocalPosition;
        RequireAgent<ObjectDestructor>().AddSceneObject(clone);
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
