using R3;

namespace Orvat.Framework.Gui;

/// <summary>Awaits views.</summary>
public static class AsyncOperationExt
{
    /// <summary>Until the view is shown. If it ends otherwise, that is an error only where <paramref name="checkState"/> asks for it.</summary>
    public static ValueTask ShowAsync<T>(this T view, bool checkState) where T : IView, IViewStateHolder =>
        Settle(view, view.Show, [ViewState.Hiding, ViewState.Invisible], ViewState.Showing, ViewState.Visible, checkState);

    /// <summary>Until the view is hidden. If it ends otherwise, that is an error only where <paramref name="checkState"/> asks for it.</summary>
    public static ValueTask HideAsync<T>(this T view, bool checkState) where T : IView, IViewStateHolder =>
        Settle(view, view.Hide, [ViewState.Showing, ViewState.Visible], ViewState.Hiding, ViewState.Invisible, checkState);

    /// <summary>The view's state as soon as it is another one than the given.</summary>
    public static async ValueTask<ViewState> WaitChangeState(this IViewStateHolder view, ViewState value) =>
        await view.State.FirstAsync(state => state != value);

    public static async ValueTask WaitInvisible(this IViewStateHolder view)
    {
        await Wait.NextUpdate();
        await Wait.Until(() => view.State.CurrentValue == ViewState.Invisible);
    }

    private static async ValueTask Settle(
        IViewStateHolder view, Action ask, ViewState[] unwanted, ViewState underway, ViewState wanted, bool checkState)
    {
        var state = view.State.CurrentValue;
        foreach (var other in unwanted)
        {
            if (state != other)
                continue;
            ask();
            state = await view.WaitChangeState(other);
        }
        if (state == underway)
            state = await view.WaitChangeState(underway);
        if (checkState && state != wanted)
            throw new ViewDisplayingException();
    }
}
