using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Steps that run over several frames. A step yields null (until the next frame), a <see cref="RoutineWait"/>,
/// another <see cref="Routine"/>, or the steps of a nested one, which belongs to the same owner.
/// Any other value counts as null here: it is meant for an enumerator around the steps.
/// </summary>
public sealed class Routine : IDisposable
{
    private static readonly List<Routine> Running = [];

    private readonly Component? _owner;
    private readonly Stack<IEnumerator> _steps = [];
    private RoutineWait? _wait;
    private Routine? _awaited;
    private int _yieldedIn;
    private bool _isInside;
    private bool _isStopped;

    private Routine(Component? owner, IEnumerator steps)
    {
        _owner = owner;
        _steps.Push(steps);
    }

    public bool IsDone { get; private set; }

    /// <summary>Runs steps that belong to nobody: only their end or <see cref="Stop"/> ends them.</summary>
    public static Routine Start(IEnumerator steps) => Begin(new Routine(null, steps));

    /// <summary>Runs up to the first yield before it returns. Deactivating or destroying the owner's object ends the routine.</summary>
    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.SceneObject.IsActive)
            return Begin(routine);
        Log.Warning($"{owner} cannot start a routine while its object is inactive");
        routine.Stop();
        return routine;
    }

    /// <summary>Ends the routines that the owner has now; those started later live.</summary>
    public static void StopAll(Component owner)
    {
        if (!owner.HasRoutines)
            return;
        owner.HasRoutines = false;
        for (var i = Running.Count - 1; i >= 0; i--)
            if (Running[i]._owner == owner)
                Running[i].Stop();
    }

    /// <summary>Ends the routine and runs its clean-up code; called from inside it, the running step first goes on to its next yield.</summary>
    public void Stop()
    {
        _isStopped = true;
        if (!_isInside)
            End();
    }

    void IDisposable.Dispose() => Stop();

    private static Routine Begin(Routine routine)
    {
        if (routine._owner is { } owner)
            owner.HasRoutines = true;
        Running.Add(routine);
        routine.Advance();
        return routine;
    }

    private static void RunUpdate() => Run(atFrameEnd: false);

    private static void RunFrameEnd() => Run(atFrameEnd: true);

    private static void Run(bool atFrameEnd)
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            if (!Running[i].IsDone && Running[i]._wait is WaitFrameEnd == atFrameEnd)
                Running[i].Resume();
        if (!atFrameEnd)
            return;
        for (var i = Running.Count - 1; i >= 0; i--)
            if (Running[i].IsDone)
                Running.RemoveAt(i);
    }

    private void Resume()
    {
        if (_wait is not WaitFrameEnd && GameTime.Frame <= _yieldedIn)
            return;
        if (_awaited is { IsDone: false })
            return;
        try
        {
            if (_wait is { IsOver: false })
                return;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            End();
            return;
        }
        Advance();
    }

    /// <summary>Runs steps until one has to wait.</summary>
    private void Advance()
    {
        _wait = null;
        _awaited = null;
        _isInside = true;
        try
        {
            while (!_isStopped && _steps.TryPeek(out var steps))
            {
                if (!steps.MoveNext())
                {
                    (_steps.Pop() as IDisposable)?.Dispose();
                    continue;
                }
                if (steps.Current is IEnumerator nested)
                    _steps.Push(nested);
                else if (MustWait(steps.Current))
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            _isStopped = true;
        }
        _isInside = false;
        _yieldedIn = GameTime.Frame;
        if (_isStopped || _steps.Count == 0)
            End();
    }

    private bool MustWait(object? yielded)
    {
        if (yielded is RoutineWait wait)
        {
            wait.Begin();
            if (!wait.CostsFrame && wait.IsOver)
                return false;
            _wait = wait;
        }
        else if (yielded is Routine other)
        {
            _awaited = other;
            return !other.IsDone;
        }
        return true;
    }

    private void End()
    {
        if (IsDone)
            return;
        IsDone = true;
        while (_steps.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Running.Clear();
        FrameLoop.Subscribe(FramePhase.Update, RunUpdate, FrameOrder.Routines);
        FrameLoop.Subscribe(FramePhase.FrameEnd, RunFrameEnd, FrameOrder.Routines);
    });
}
