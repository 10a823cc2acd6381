namespace Orvat.DeveVudodad.Tokens;

/// <summary>Counts down to a moment that may pass while the game is closed.</summary>
public interface ITimer
{
    bool IsCompleted { get; }

    /// <summary>In the device's local time.</summary>
    DateTimeOffset FinishTime { get; }

    /// <summary>The time left, as of the last tick.</summary>
    TimeSpan CurrentValue { get; }

    bool IsRun { get; }

    Action? OnComplete { get; set; }

    Action<TimeSpan>? OnTick { get; set; }

    void StartForMinutes(int durationMin);

    void StartForSeconds(int durationSec);

    /// <summary>Moves the end by so many minutes, back too, but never into the past. Starts a timer that stands.</summary>
    void Add(int duration);

    /// <summary>Makes it end in so many seconds.</summary>
    void Set(int durationInSeconds);

    void Finish();

    void Dispose();
}
