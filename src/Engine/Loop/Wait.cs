namespace Engine;

/// <summary>
/// Awaits in phases of the frame. Each resumes on the main thread, whatever becomes of the object that awaits.
/// A cancelled one ends with an <see cref="OperationCanceledException"/> in the next phase that would test it.
/// </summary>
public static class Wait
{
    /// <summary>Until the next update phase.</summary>
    public static ValueTask NextUpdate(CancellationToken cancellation = default) => Frames(1, cancellation);

    public static ValueTask Frames(int count, CancellationToken cancellation = default) =>
        PendingWait.Begin(FramePhase.Update, frames: count, cancellation: cancellation);

    /// <summary>Until the end of this frame, after all late updates.</summary>
    public static ValueTask FrameEnd(CancellationToken cancellation = default) =>
        PendingWait.Begin(FramePhase.FrameEnd, frames: 1, cancellation: cancellation);

    /// <summary>Tests the condition once in each update phase, first in the next one even when it holds already.</summary>
    public static ValueTask Until(Func<bool> condition, CancellationToken cancellation = default) =>
        PendingWait.Begin(FramePhase.Update, condition: condition, cancellation: cancellation);

    public static ValueTask While(Func<bool> condition, CancellationToken cancellation = default) =>
        Until(() => !condition(), cancellation);

    /// <summary>At least one frame, even for 0 s. Follows the scaled clock unless told otherwise.</summary>
    public static ValueTask Seconds(float seconds, Clock? clock = null, CancellationToken cancellation = default) =>
        PendingWait.Begin(FramePhase.Update, clock: clock ?? GameTime.Scaled, seconds: seconds, cancellation: cancellation);

    /// <summary>Ends a wait quietly when it was cancelled, for callers to whom both endings are the same.</summary>
    public static async ValueTask Quietly(this ValueTask wait)
    {
        try
        {
            await wait;
        }
        catch (OperationCanceledException)
        {
            // The caller asked for no difference.
        }
    }

    /// <summary>Lets a task run by itself; an error in it is logged.</summary>
    public static async void Forget(this ValueTask task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Nobody waits, so nobody misses the rest.
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    /// <inheritdoc cref="Forget(ValueTask)"/>
    public static void Forget(this Task task) => new ValueTask(task).Forget();
}
