namespace Orvat.Framework.Gui.Impl;

/// <summary>Hides the view beside it some seconds after it came.</summary>
public sealed class AutoHideOnTimeout : Component
{
    [Authored] private float _delay = 0;

    private IView? _view;
    private GameTimer? _timer;

    protected override void OnWake() => _view = GetComponent<IView>();

    protected override void OnEnable() => _timer = GameTimer.After(_delay, Hide, owner: this);

    protected override void OnDisable() => _timer?.Dispose();

    private void Hide()
    {
        if (_view is IViewStateHolder { State.CurrentValue: ViewState.Visible or ViewState.Showing })
            _view.Hide();
    }
}
