using Engine.UI;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Hides the view beside it on a tap, or some time after it came: for toasts and short notices.</summary>
public sealed class ViewHider : Component, IPointerClick
{
    [Authored] private bool _hideOnClick = false;
    [Authored] private bool _hideAfterTimeInSeconds = false;
    [Authored] private float _timeDelay = 0;

    private IView? _viewComponent;
    private IDisposable? _viewStateDisposable;
    private GameTimer? _timer;

    public void OnPointerClick(PointerEvent what)
    {
        if (_hideOnClick)
            _viewComponent?.Hide();
    }

    protected override void OnStart()
    {
        _viewComponent = GetComponent<IView>();
        if (_viewComponent is null)
            Log.Warning($"#GUI#{SceneObject.Name} isn't contain IView");
        else if (_viewComponent is IViewStateHolder view)
            _viewStateDisposable = view.State.Subscribe(OnStateChanged);
    }

    protected override void OnDestroy()
    {
        _timer?.Dispose();
        _viewStateDisposable?.Dispose();
    }

    private void OnStateChanged(ViewState state)
    {
        // One that was called back on its way out has all its time again.
        if (state is ViewState.Visible or ViewState.Invisible)
            _timer?.Dispose();
        if (state == ViewState.Visible && _hideAfterTimeInSeconds)
            _timer = GameTimer.After(_timeDelay, _viewComponent!.Hide, owner: this);
    }
}
