namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>What a ladder's window shows of the stage that the player looks at.</summary>
public abstract class LineStagePictures : Component
{
    /// <summary>At once, as the window opens.</summary>
    public abstract void Show(int stage, bool isCompleted, bool isAllCompleted);

    public abstract Task ChangeAsync(int stage, bool isCompleted, CancellationToken cancellation);

    /// <summary>The stage that is seen is full.</summary>
    public abstract Task CompleteAsync(CancellationToken cancellation);

    /// <summary>The last reward is taken.</summary>
    public abstract Task ShowEndAsync(CancellationToken cancellation);
}
