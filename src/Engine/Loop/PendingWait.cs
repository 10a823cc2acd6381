using System.Runtime.CompilerServices;
using System.Threading.Tasks.Sources;

namespace Engine;

/// <summary>One await that a frame phase will end. Used again after its awaiter took the result.</summary>
internal sealed class PendingWait : IValueTaskSource
{
    private static readonly Stack<PendingWait> Unused = [];
    private static readonly List<PendingWait> InUpdate = [];
    private static readonly List<PendingWait> AtFrameEnd = [];

    private Action<object?>? _continuation;
    private object? _state;
    private short _version;
    private ValueTaskSourceStatus _status;
    private CancellationToken _cancellation;
    private Func<bool>? _condition;
    private Clock? _clock;
    private double _due;
    private int _frames;
    private Exception? _error;

    public static ValueTask Begin(
        FramePhase phase,
        int frames = 0,
        Clock? clock = null,
        float seconds = 0,
        Func<bool>? condition = null,
        CancellationToken cancellation = default)
    {
        var wait = Unused.TryPop(out var unused) ? unused : new PendingWait();
        wait._status = ValueTaskSourceStatus.Pending;
        wait._frames = frames;
        wait._clock = clock;
        wait._due = clock is null ? 0 : clock.Now + seconds;
        wait._condition = condition;
        wait._cancellation = cancellation;
        (phase == FramePhase.FrameEnd ? AtFrameEnd : InUpdate).Add(wait);
        return new ValueTask(wait, wait._version);
    }

    public ValueTaskSourceStatus GetStatus(short token) => Check(token)._status;

    public void GetResult(short token)
    {
        var error = Check(token)._error;
        var cancellation = _cancellation;
        var status = _status;
        Recycle();
        if (status == ValueTaskSourceStatus.Canceled)
            throw new OperationCanceledException(cancellation);
        if (error is not null)
            throw error;
    }

    /// <summary>The loop ends every wait on the main thread, so the context that the flags ask for is at hand already.</summary>
    public void OnCompleted(Action<object?> continuation, object? state, short token, ValueTaskSourceOnCompletedFlags flags)
    {
        Check(token);
        if (_status != ValueTaskSourceStatus.Pending)
        {
            continuation(state);
            return;
        }
        _continuation = continuation;
        _state = state;
    }

    private static void RunUpdate() => Run(InUpdate);

    private static void RunFrameEnd() => Run(AtFrameEnd);

    /// <summary>Tests the waits that were there when the phase began; what their continuations await comes in the next one.</summary>
    private static void Run(List<PendingWait> waits)
    {
        var count = waits.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var wait = waits[i];
            if (!wait.IsOver())
                waits[kept++] = wait;
            else
                wait.Continue();
        }
        waits.RemoveRange(kept, count - kept);
    }

    private bool IsOver()
    {
        if (_cancellation.IsCancellationRequested)
        {
            _status = ValueTaskSourceStatus.Canceled;
            return true;
        }
        try
        {
            if (_condition is not null ? !_condition() : _clock is not null ? _clock.Now < _due : --_frames > 0)
                return false;
            _status = ValueTaskSourceStatus.Succeeded;
        }
        catch (Exception exception)
        {
            _error = exception;
            _status = ValueTaskSourceStatus.Faulted;
        }
        return true;
    }

    private void Continue()
    {
        if (_continuation is not { } continuation)
            return;
        _continuation = null;
        try
        {
            continuation(_state);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private PendingWait Check(short token) => token == _version
        ? this
        : throw new InvalidOperationException("A wait was awaited twice: keep it as a task with AsTask()");

    private void Recycle()
    {
        _version++;
        _condition = null;
        _clock = null;
        _state = null;
        _error = null;
        _cancellation = default;
        Unused.Push(this);
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        InUpdate.Clear();
        AtFrameEnd.Clear();
        FrameLoop.Subscribe(FramePhase.Update, RunUpdate, FrameOrder.Waits);
        FrameLoop.Subscribe(FramePhase.FrameEnd, RunFrameEnd, FrameOrder.Waits);
    });
}
