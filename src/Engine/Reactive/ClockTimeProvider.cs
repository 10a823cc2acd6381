/*
 * Gives R3 streams and other users of TimeProvider the time of a game clock instead of the
 * system's. Timestamps come straight from the clock, and each timer is built on a GameTimer that
 * runs on the same clock, so both agree.
 */
namespace Engine.Reactive;

/// <summary>Lets streams follow a clock of the frame loop, on the main thread.</summary>
public sealed class ClockTimeProvider(Clock clock) : TimeProvider
{
    public static readonly ClockTimeProvider Scaled = new(GameTime.Scaled);
    public static readonly ClockTimeProvider Unscaled = new(GameTime.Unscaled);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>
    /// The clock counts seconds and the result is in ticks: 1.5 s gives 15,000,000.
    /// </summary>
    public override long GetTimestamp() => (long)(clock.Now * TimeSpan.TicksPerSecond);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(clock, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    private sealed class Timer(Clock clock, TimerCallback callback, object? state) : ITimer
    {
        private GameTimer? _running;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // The old schedule ends first, so a timer never runs two; an infinite due time then
            // leaves it stopped.
            Dispose();
            if (dueTime == Timeout.InfiniteTimeSpan)
                return true;
            // One repeating timer does when both spans are equal. Otherwise a single call comes
            // first: due 1 s and period 3 s give calls at 1, 4 and 7 s. A zero or infinite period
            // is not above zero and gives one call.
            _running = dueTime == period && period > TimeSpan.Zero
                ? GameTimer.Every((float)period.TotalSeconds, Call, clock)
                : GameTimer.After((float)dueTime.TotalSeconds, () => CallFirst(period), clock);
            return true;
        }

        public void Dispose()
        {
            _running?.Dispose();
            _running = null;
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void CallFirst(TimeSpan period)
        {
            // Set up before the call, which may end or change the timer.
            _running = period > TimeSpan.Zero ? GameTimer.Every((float)period.TotalSeconds, Call, clock) : null;
            Call();
        }

        private void Call() => callback(state);
    }
}
