using Engine.Graphs;
using Orvat.Framework.Graphs;

namespace Orvat.Framework.Gui.Impl;

/// <summary>From now on the HUD keeps a state, whatever windows open.</summary>
public sealed class SetupManualControlHudStateActionTask : FrameworkActionTask<HudController>
{
    [Inject] private HudController _hudController = null!;

    public TaskParameter<HudState> HudState { get; init; } = new();

    protected override void OnExecute()
    {
        _hudController.SetupManualControlHudState(HudState.Get(Blackboard));
        EndAction();
    }
}

/// <summary>The HUD follows the windows again.</summary>
public sealed class DisableManualControlHudStateActionTask : FrameworkActionTask<HudController>
{
    [Inject] private HudController _hudController = null!;

    protected override void OnExecute()
    {
        _hudController.DisableManualControl();
        EndAction();
    }
}

/// <summary>Changes the HUD for once.</summary>
public sealed class HudActionTask : ActionTask
{
    public HudState? HudState { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<Hud>().ApplyState(HudState!).Forget();
        EndAction();
    }
}

/// <summary>Leaves only these elements of the HUD, for once.</summary>
public sealed class HUDControllerVisibleItems : ActionTask
{
    public List<HudVisibleViewData> VisibleItems { get; init; } = [];

    protected override void OnExecute()
    {
        RequireAgent<DefaultHudController>().SetVisibleViews(VisibleItems);
        EndAction();
    }
}

/// <summary>Shows or hides everything on a layer.</summary>
public sealed class GuiLayerControllerVisibleItems : ActionTask
{
    public bool IsActiveItems { get; init; } = true;

    protected override void OnExecute()
    {
        var layer = RequireAgent<GuiLayer>();
        if (IsActiveItems)
            layer.ShowItemsLayer();
        else
            layer.HideItemslayer();
        EndAction();
    }
}
