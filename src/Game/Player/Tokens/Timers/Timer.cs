namespace Orvat.DeveVudodad.Tokens;

/// <inheritdoc/>
public sealed class Timer(bool needDisposeTicksOnTimeComplete = true) : ITimer
{
    private const float UPDATE_INTERVAL = 0.99f;

    /// <summary>Less than this is a clock that is put right from time to time, as all of them are.</summary>
    private static readonly TimeSpan _leastTurn = TimeSpan.FromMinutes(1);

    private readonly bool _needDisposeTicksOnTimeComplete = needDisposeTicksOnTimeComplete;
    private GameTimer? _ticks;

    /// <summary>Stays where it is when clocks are moved in spring and autumn.</summary>
    private DateTimeOffset _finish;

    /// <summary>By the clock. It stays where it is, however long the machine sleeps, unless somebody turns the clock.</summary>
    private DateTimeOffset _machineStart;

    public Timer(int durationMin) : this() => StartForMinutes(durationMin);

    public bool IsCompleted => !IsRun;

    public bool IsRun => CurrentValue > TimeSpan.Zero;

    public DateTimeOffset FinishTime => TimeZoneInfo.ConvertTime(_finish, Device.Clock.LocalTimeZone);

    public TimeSpan CurrentValue { get; private set; }

    public Action? OnComplete { get; set; }

    public Action<TimeSpan>? OnTick { get; set; }

    /// <summary>Somebody turned the clock while this runs. Told before it looks whether time is up, so that whoever knows better may set it anew.</summary>
    public Action? OnClockTurned { get; set; }

    private static DateTimeOffset Now => Device.Clock.GetUtcNow();

    public void StartForMinutes(int durationMin) => Start(TimeSpan.FromMinutes(durationMin));

    public void StartForSeconds(int durationSec) => Start(TimeSpan.FromSeconds(durationSec));

    public void Add(int duration)
    {
        var change = TimeSpan.FromMinutes(duration);
        if (!IsRun)
            Start(change);
        else
            // Over since before the last tick, if the machine slept.
            MoveFinish((_finish < Now ? Now : _finish) + (change < -CurrentValue ? -CurrentValue : change));
    }

    public void Set(int durationInSeconds)
    {
        var duration = TimeSpan.FromSeconds(durationInSeconds);
        if (!IsRun)
            Start(duration);
        else
            MoveFinish(Now + duration);
    }

    public void Finish()
    {
        _finish = Now;
        Tick();
    }

    public void Dispose()
    {
        _ticks?.Dispose();
        OnComplete = null;
        OnTick = null;
        OnClockTurned = null;
    }

    private void Start(TimeSpan duration)
    {
        _finish = Now + duration;
        CurrentValue = duration;
        _machineStart = Now - Device.Uptime;
        _ticks?.Dispose();
        // Real time passes while the game is paused, too.
        _ticks = GameTimer.Every(UPDATE_INTERVAL, Tick, GameTime.Unscaled);
    }

    /// <summary>Whoever keeps what is left must not keep that of the last tick. What is over by now ends with the next one.</summary>
    private void MoveFinish(DateTimeOffset finish)
    {
        _finish = finish;
        if (finish > Now)
            CurrentValue = finish - Now;
    }

    private void Tick()
    {
        if (IsCompleted)
            return;
        FollowClock();
        CurrentValue = _finish - Now;
        if (IsRun)
        {
            OnTick?.Invoke(CurrentValue);
            return;
        }
        if (_needDisposeTicksOnTimeComplete)
            _ticks?.Dispose();
        OnComplete?.Invoke();
    }

    private void FollowClock()
    {
        var machineStart = Now - Device.Uptime;
        var turn = machineStart - _machineStart;
        _machineStart = machineStart;
        if (turn.Duration() > _leastTurn)
            OnClockTurned?.Invoke();
    }
}
