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
