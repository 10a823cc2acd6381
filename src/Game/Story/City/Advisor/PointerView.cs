using Engine.Reactive;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Advisor.Impl;

/// <summary>Lets the pointer come and go again and again, as long as it has something to say.</summary>
/// <remarks>Its state is what was asked for, not what is seen.</remarks>
public sealed class PointerView : Component, IInitializableView, IDataConsumer
{
    private readonly ReactiveProperty<ViewState> _fakeState = new(ViewState.Invisible);

    [Authored] private IInitializableView _view = null!;
    [Authored] private IDataConsumer _pointer = null!;

    /// <summary>Seconds until it is seen.</summary>
    [Authored] private float _visibleInterval = 1;

    /// <summary>Seconds until it is gone.</summary>
    [Authored] private float _invisibleInterval = 3;

    private IDisposable? _visibleSubscription;
    private GameTimer? _timer;
    private bool _isVisible;

    public ReadOnlyReactiveProperty<ViewState> State => _fakeState;

    private bool IsBlinking => _isVisible && _fakeState.Value == ViewState.Visible;

    public void Init(ViewState state)
    {
        Ask(state is ViewState.Visible or ViewState.Showing ? ViewState.Visible : ViewState.Invisible);
        _view.State.Subscribe(OnViewChanged).AddTo(this);
    }

    public void Show() => Ask(ViewState.Visible);

    public void Hide() => Ask(ViewState.Invisible);

    public void SetData(IDataProvider? dataProvider)
    {
        _pointer.SetData(dataProvider);
        _visibleSubscription?.Dispose();
        _visibleSubscription = dataProvider?.GetData<IPointerData>()?.IsVisible.Subscribe(isVisible =>
        {
            _isVisible = isVisible;
            Follow();
        });
    }

    protected override void OnWake() => _view.Init(ViewState.Invisible);

    protected override void OnDestroy()
    {
        _visibleSubscription?.Dispose();
        _timer?.Dispose();
    }

    private void Ask(ViewState state)
    {
        _fakeState.Value = state;
        Follow();
    }

    private void Follow()
    {
        if (IsBlinking)
        {
            if (_timer is null)
                Wait(_visibleInterval, _view.Show);
            return;
        }
        _timer?.Dispose();
        _timer = null;
        _view.Hide();
    }

    private void OnViewChanged(ViewState state)
    {
        if (!IsBlinking)
            return;
        if (state == ViewState.Visible)
            Wait(_invisibleInterval, _view.Hide);
        else if (state == ViewState.Invisible)
            Wait(_visibleInterval, _view.Show);
    }

    private void Wait(float seconds, Action next)
    {
        _timer?.Dispose();
        _timer = GameTimer.After(seconds, next, owner: this);
    }
}
