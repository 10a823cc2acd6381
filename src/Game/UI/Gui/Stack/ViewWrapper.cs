using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows and hides a view of the stack, and notices when the view closes itself.</summary>
public class ViewWrapper
{
    private readonly IDisposable _stateSubscription;
    private readonly TaskCompletionSource _viewCompletionSource = new();
    private Action<ViewWrapper>? _onMarkForDestruction;

    public ViewWrapper(IGuiItem view, int templateHashCode)
    {
        View = view;
        TemplateHashCode = templateHashCode;
        _stateSubscription = view.State.Subscribe(CheckSelfClosing);
    }

    public IGuiItem View { get; }

    public virtual int TemplateHashCode { get; }

    /// <summary>What the stack wants, not what is seen: true from the moment when the view is asked to hide.</summary>
    public bool IsInvisible { get; private set; } = true;

    /// <summary>A marked view is never shown again.</summary>
    public bool IsForDestruction { get; private set; }

    /// <summary>Ends when the view is closed.</summary>
    public Task Completion => _viewCompletionSource.Task;

    /// <summary>Called once, when the view is marked.</summary>
    public Action<ViewWrapper>? OnMarkForDestruction
    {
        get => _onMarkForDestruction;
        set => _onMarkForDestruction = IsForDestruction ? null : value;
    }

    public virtual async ValueTask Show()
    {
        if (!IsInvisible || IsForDestruction)
            return;
        IsInvisible = false;
        await Settle("Show", View.ShowAsync(checkState: true));
    }

    public virtual async ValueTask Hide()
    {
        if (IsInvisible)
            return;
        // It has closed itself, and only its way out still lasts.
        if (View.State.CurrentValue == ViewState.Hiding)
            TrySetResult();
        // Set first, so that this hiding does not count as the view's own.
        IsInvisible = true;
        await Settle("Hide", View.HideAsync(checkState: true));
    }

    /// <summary>Hides the view for good and ends the call that opened it.</summary>
    public virtual async ValueTask Dispose()
    {
        TrySetResult();
        View.Hide();
        // A view may refuse to hide while it is still showing, so it is asked again when it is there.
        using (View.State.Where(state => state == ViewState.Visible).Subscribe(_ => View.Hide()))
            await View.State.FirstAsync(state => state == ViewState.Invisible);
        _stateSubscription.Dispose();
        _viewCompletionSource.TrySetResult();
    }

    /// <summary>Marks the view for its end; false when it was marked already.</summary>
    public bool TrySetResult()
    {
        if (IsForDestruction)
            return false;
        IsForDestruction = true;
        var onMark = _onMarkForDestruction;
        _onMarkForDestruction = null;
        onMark?.Invoke(this);
        return true;
    }

    private void CheckSelfClosing(ViewState state)
    {
        if (state == ViewState.Invisible && !IsInvisible)
            TrySetResult();
    }

    private async ValueTask Settle(string process, ValueTask running)
    {
        try
        {
            await running;
        }
        catch (ViewDisplayingException)
        {
            Log.Warning($"{process} process in {View.Instance.OrNone()?.Name ?? "unknown object"} ended incorrect state: {View.State.CurrentValue}");
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
