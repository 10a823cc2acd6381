using R3;

namespace Orvat.Framework.Gui.Impl;

internal static class FirstViewState
{
    /// <summary>Brings a fresh view into its first state. One that begins by showing or hiding comes from the other end, or it would have nothing to do.</summary>
    public static void Begin(
        this IInitializableView view, ReactiveProperty<ViewState> current, ViewState state, Action showAtOnce, Action hideAtOnce)
    {
        current.Value = ViewState.Visible;
        switch (state)
        {
            case ViewState.Invisible:
                hideAtOnce();
                break;
            case ViewState.Visible:
                showAtOnce();
                break;
            case ViewState.Showing:
                current.Value = ViewState.Invisible;
                view.Show();
                break;
            case ViewState.Hiding:
                view.Hide();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(state), state, null);
        }
    }
}
