using Engine.Graphs;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Finds an event's icon below an object of the interface. Wherever it stands there, and whatever runs beside it.</summary>
public sealed class GetObjectByLiveOpsHudViewType : ActionTask
{
    public HudViewType LiveOpsHudViewType { get; set; }

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void OnExecute()
    {
        if (RequireAgent<RectTransform>().SceneObject.GetComponentsInChildren<HudView>().Find(view => view.HudViewType == LiveOpsHudViewType) is { } found)
            SaveAs.Set(Blackboard, found.SceneObject);
        EndAction();
    }
}
