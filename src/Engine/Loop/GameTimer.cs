using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Calls back after a time, once or again and again, until it is disposed.</summary>
public sealed class GameTimer : IDisposable
{
    private static readonly List<GameTimer> Running = [];

    private readonly float _seconds;
    private readonly Action _action;
    private readonly bool _isRepeated;
    private readonly Clock _clock;
    private readonly Component? _owner;
    private readonly TimerLife _life;
    private bool _isOver;

    private GameTimer(float seconds, Action action, bool isRepeated, Clock? clock, Component? owner, TimerLife life)
    {
        _seconds = seconds;
        _action = action;
        _isRepeated = isRepeated;
        _clock = clock ?? GameTime.Scaled;
        _owner = owner;
        _life = life;
        Running.Add(this);
    }

    /// <summary>Seconds of its clock until the next call.</summary>
    public float Remaining => _seconds - Elapsed;

    public bool IsPaused { get; set; }

    private float Elapsed { get; set; }

    public static GameTimer After(float seconds, Action action, Clock? clock = null, Component? owner = null, TimerLife life = TimerLife.WhileExisting) =>
        new(seconds, action, false, clock, owner, life);

    public static GameTimer Every(float seconds, Action action, Clock? clock = null, Component? owner = null, TimerLife life = TimerLife.WhileExisting) =>
        new(seconds, action, true, clock, owner, life);

    public void Dispose() => _isOver = true;

    private static void Run()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            Running[i].Advance();
        for (var i = Running.Count - 1; i >= 0; i--)
            if (Running[i]._isOver)
                Running.RemoveAt(i);
    }

    private void Advance()
    {
        if (_owner is { IsDestroyed: true })
            _isOver = true;
        if (_isOver || IsPaused || (_life == TimerLife.WhileRunning && _owner is { IsRunning: false }))
            return;
        Elapsed += _clock.Delta;
        while (!_isOver && Elapsed >= _seconds)
        {
            Elapsed -= _seconds;
            // A repeated timer without length would never leave this loop.
            _isOver = !_isRepeated;
            try
            {
                _action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
            if (_seconds <= 0)
                break;
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Running.Clear();
        FrameLoop.Subscribe(FramePhase.Update, Run, FrameOrder.Timers);
    });
}
