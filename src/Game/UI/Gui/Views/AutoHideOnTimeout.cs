using Engine.Reactive;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Hides the view beside it some seconds after it came, or was called back on its way out.</summary>
public sealed class AutoHideOnTimeout : Component
{
    [Authored] private float _delay = 0;

    private IView? _view;
    private GameTimer? _timer;

    protected override void OnWake()
    {
        _view = GetComponent<IView>();
        if (_view is IViewStateHolder holder)
            holder.State.Where(state => state == ViewState.Showing).Subscribe(_ => Begin()).AddTo(this);
    }

    protected override void OnEnable() => Begin();

    protected override void OnDisable() => _timer?.Dispose();

    private void Begin()
    {
        _timer?.Dispose();
        _timer = GameTimer.After(_delay, Hide, owner: this);
    }

    private void Hide()
    {
        if (_view is IViewStateHolder { State.CurrentValue: ViewState.Visible or ViewState.Showing })
            _view.Hide();
    }
}
