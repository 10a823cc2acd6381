using Engine.Graphs;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Stands for the events of one type.</summary>
public interface IActionRelated
{
    /// <summary>As the calendar names it.</summary>
    string ActionType { get; }
}

/// <summary>Finds what stands for an event below an object of the interface: its icon, wherever that is, and whatever runs beside it.</summary>
public sealed class GetRelatedObjectByActionType : ActionTask
{
    public string ActionType { get; set; } = "";

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void OnExecute()
    {
        if (RequireAgent<RectTransform>().SceneObject.GetComponentsInChildren<IActionRelated>().Find(related => related.ActionType == ActionType) is Component found)
            SaveAs.Set(Blackboard, found.SceneObject);
        EndAction();
    }
}
