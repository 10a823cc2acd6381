using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings continuations and posted work back to the thread of the frame loop.</summary>
public sealed class MainThread : SynchronizationContext
{
    private static readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> Posted = [];

    public static MainThread Context { get; } = new();

    public override void Post(SendOrPostCallback d, object? state) => Posted.Enqueue((d, state));

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted until now; what that work posts waits for the next call.</summary>
    internal static void Pump()
    {
        for (var left = Posted.Count; left > 0 && Posted.TryDequeue(out var posted); left--)
        {
            try
            {
                posted.Work(posted.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
