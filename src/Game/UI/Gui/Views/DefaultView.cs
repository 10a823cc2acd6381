using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Comes and goes at once.</summary>
public sealed class DefaultView : Component, IInitializableView
{
    private readonly ReactiveProperty<ViewState> _state = new();

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    public void Init(ViewState state)
    {
        if (state is ViewState.Visible or ViewState.Showing)
            Show();
        else
            Hide();
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        _state.Value = ViewState.Visible;
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        _state.Value = ViewState.Invisible;
    }
}
