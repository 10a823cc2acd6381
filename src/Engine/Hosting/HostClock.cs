namespace Engine;

/// <summary>A clock that shows what it is told. Turning it leaves the machine's running time alone.</summary>
public sealed class HostClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Time since the machine started.</summary>
    public TimeSpan Uptime { get; set; } = TimeSpan.FromHours(1);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Half hours away from UTC, so that nobody takes one time for the other.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.FindSystemTimeZoneById("Asia/Kolkata");

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override DateTimeOffset GetUtcNow() => Now;

    public override long GetTimestamp() => Uptime.Ticks;

    /// <summary>Lets time pass.</summary>
    public void Advance(TimeSpan time)
    {
        Now += time;
        Uptime += time;
    }
}
