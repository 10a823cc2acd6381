using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Finds an object of the interface by its name, below another one.</summary>
public sealed class FindChildByNameRectTransform : ActionTask
{
    public string ChildName { get; set; } = "";

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void OnExecute()
    {
        if (RequireAgent<RectTransform>().SceneObject.GetComponentsInChildren<RectTransform>().Find(child => child.SceneObject.Name == ChildName) is { } found)
            SaveAs.Set(Blackboard, found.SceneObject);
        else
            Log.Error($"Child with name {ChildName} didn't found");
        EndAction(SaveAs.Get(Blackboard) is not null);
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
