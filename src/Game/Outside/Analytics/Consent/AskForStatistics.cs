/*
 * Holds up loading with a modal window until the player answers, and passes the answer to
 * Statistics, which stores it. The dialog receives a promise through SetData, and its buttons
 * settle it with yes or no, which ends the wait in Run.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Loader.Impl;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Asks each player once whether others may hear how they play, where somebody wants to. Whoever just closes the window says no.</summary>
public sealed class AskForStatistics : LabelledProcess
{
    [Authored] private SceneObject _window = null!;

    [Inject] private IViewStack _viewStack = null!;
    [Inject] private Statistics _statistics = null!;

    public override string NameAnalytics => "AskForStatistics";

    public override bool IsForPlayer => true;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        // Also open when the stored answer names another host: a yes to one collector doesn't
        // count for the next.
        if (_statistics.IsOpen)
            _statistics.Answer(await _viewStack.ShowModalView<bool>(new ViewData(_window, LayersId.CrossScene)));
        return null;
    }
}

public sealed class StatisticsDialog : Component, IDataConsumer
{
    [Authored] private Button _yes = null!;
    [Authored] private Button _no = null!;

    private IViewResolvePromise<bool>? _promise;

    public void SetData(IDataProvider? dataProvider) => _promise = dataProvider?.GetData<IViewResolvePromise<bool>>();

    protected override void OnWake()
    {
        // The handlers look up the promise when pressed, so it may be set after waking.
        _yes.Clicked += () => _promise?.TrySetResult(true);
        _no.Clicked += () => _promise?.TrySetResult(false);
    }
}
