namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>What a ladder's window shows of the stage that the player looks at. What an heir leaves out looks the same on all stages.</summary>
public abstract class LineStagePictures : Component
{
    /// <summary>At once, as the window opens.</summary>
    public virtual void Show(int stage, bool isCompleted, bool isAllCompleted)
    {
    }

    public virtual Task ChangeAsync(int stage, bool isCompleted, CancellationToken cancellation) => Task.CompletedTask;

    /// <summary>The stage that is seen is full.</summary>
    public virtual Task CompleteAsync(CancellationToken cancellation) => Task.CompletedTask;

    /// <summary>The last reward is taken.</summary>
    public virtual Task ShowEndAsync(CancellationToken cancellation) => Task.CompletedTask;
}
