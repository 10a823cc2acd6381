/*
 * Runs the frame work items of R3 in one phase of the frame loop. Begin empties the list and
 * subscribes Run, which then steps the items in the order they were registered and keeps those
 * that want to go on.
 */
using R3;

namespace Engine.Reactive;

/// <summary>Lets streams step in a phase of the frame loop.</summary>
public sealed class LoopFrameProvider(FramePhase phase) : FrameProvider
{
    public static readonly LoopFrameProvider FixedStep = new(FramePhase.FixedStep);
    public static readonly LoopFrameProvider Update = new(FramePhase.Update);
    public static readonly LoopFrameProvider LateUpdate = new(FramePhase.LateUpdate);
    public static readonly LoopFrameProvider FrameEnd = new(FramePhase.FrameEnd);

    private readonly List<IFrameRunnerWorkItem> _items = [];

    public override long GetFrameCount() => GameTime.Frame;

    /// <summary>The item first runs in the next such phase.</summary>
    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    internal void Begin()
    {
        _items.Clear();
        FrameLoop.Subscribe(phase, Run);
    }

    private void Run()
    {
        // Items registered during the run lie beyond this count and wait for the next one.
        var count = _items.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (MustGoOn(_items[i]))
                _items[kept++] = _items[i];
        // Closes the gap and moves newcomers up: if one of 4 items ends while a fifth registers,
        // index 3 is removed and the newcomer takes it.
        _items.RemoveRange(kept, count - kept);
    }

    private static bool MustGoOn(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(GameTime.Frame);
        }
        catch (Exception exception)
        {
            // An item that throws is logged and dropped, so the others still run.
            Log.Exception(exception);
            return false;
        }
    }
}
