using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Shows a view that was made ahead of time, and waits until it has gone again.</summary>
public sealed class ShowPreloadedView : FrameworkActionTask<IGui>
{
    [Inject] private IPreloadedViewsLogic _preloadedViewsLogic = null!;

    private IGuiItem? _view;

    /// <summary>The id of the view. Without one the story goes on at once.</summary>
    [PreloadedViewId]
    public int PreloadableObjectId { get; set; }

    protected override void OnExecute()
    {
        _view = _preloadedViewsLogic.LoadView(PreloadableObjectId);
        _view?.Show();
    }

    protected override void OnUpdate()
    {
        if (_view is null or { State.CurrentValue: ViewState.Invisible })
            EndAction();
    }

    /// <summary>Who skips the story doesn't keep the picture.</summary>
    protected override void OnStop(bool isInterrupted)
    {
        if (isInterrupted)
            _view?.Hide();
    }
}
