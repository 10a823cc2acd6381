using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Shows a view that was made ahead of time, until it goes. Where it was not made, nothing is shown.</summary>
public sealed class ShowPreloadedView : FrameworkActionTask<IGui>
{
    [Inject] private IPreloadedViewsLogic _preloadableViewsLogic = null!;

    private IGuiItem? _view;

    [PreloadedViewId]
    public int PreloadableObjectId { get; init; }

    protected override void OnExecute()
    {
        _view = _preloadableViewsLogic.LoadView(PreloadableObjectId);
        if (_view is null)
            EndAction();
        else
            _view.Show();
    }

    protected override void OnUpdate()
    {
        if (_view!.State.CurrentValue == ViewState.Invisible)
            EndAction();
    }
}

/// <summary>Opens a window.</summary>
public sealed class ShowViewActionTask : FrameworkActionTask<IViewStack>
{
    [Inject] private IViewStack _viewStack = null!;

    private Task? _showing;

    public SceneObject? Template { get; init; }

    public LayersId Layer { get; init; } = LayersId.Main;

    public bool HidePreviousView { get; init; }

    /// <summary>Whether the next task waits until the player has closed it.</summary>
    public bool WaitWhileViewWillCloseBeforeNextAction { get; init; }

    protected override void OnExecute()
    {
        _showing = _viewStack.ShowModalView(new ViewData(Template!, Layer), HidePreviousView);
        if (!WaitWhileViewWillCloseBeforeNextAction)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (_showing!.IsCompleted)
            EndAction();
    }
}
