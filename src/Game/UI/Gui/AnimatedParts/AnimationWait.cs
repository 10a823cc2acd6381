namespace Orvat.Framework.Gui.Impl;

/// <summary>A part whose animations are run by a player. Whoever waits for one is told when it was broken off.</summary>
public abstract class AnimationWait
{
    private CancellationTokenSource? _cancellationTokenSource;

    /// <summary>The animation keeps its pose.</summary>
    public void InstantShow() => Cancel();

    /// <inheritdoc cref="InstantShow"/>
    public void InstantHide() => Cancel();

    public void DisableView() => Cancel();

    protected void Cancel()
    {
        var running = _cancellationTokenSource;
        _cancellationTokenSource = null;
        running?.Cancel();
    }

    protected async ValueTask WaitUntil(Func<bool> condition)
    {
        var running = _cancellationTokenSource = new CancellationTokenSource();
        await Wait.Until(condition, running.Token);
        if (_cancellationTokenSource == running)
            _cancellationTokenSource = null;
    }
}
