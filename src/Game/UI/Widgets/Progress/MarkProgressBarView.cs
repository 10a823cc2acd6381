using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A mark that has one look before the bar comes to it, and another one after.</summary>
public sealed class MarkProgressBarView : Component, IInitializableView
{
    private readonly ReactiveProperty<ViewState> _state = new();

    [Authored] private SceneObject _uncheckedObject = null!;
    [Authored] private SceneObject _checkedObject = null!;
    [Authored] private ITweenSequenceData? _onShowAnimation = null;

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    public void Init(ViewState state)
    {
        _state.Value = state;
        if (state is ViewState.Visible or ViewState.Showing)
            Show();
        else
            Hide();
    }

    public void Show()
    {
        _checkedObject.SetActive(true);
        _uncheckedObject.SetActive(false);
        _state.Value = ViewState.Showing;
        if (_onShowAnimation is null)
            _state.Value = ViewState.Visible;
        else
            _onShowAnimation.CreateTweenSequence(_checkedObject.Transform).OnComplete(() => _state.Value = ViewState.Visible).Play(0);
    }

    public void Hide()
    {
        _uncheckedObject.SetActive(true);
        _checkedObject.SetActive(false);
        _state.Value = ViewState.Invisible;
    }
}
