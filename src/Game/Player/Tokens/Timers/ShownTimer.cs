namespace Orvat.DeveVudodad.Tokens;

/// <summary>Only shows the time that it is told: the wait itself is kept elsewhere.</summary>
public class ShownTimer : ITimer
{
    public bool IsCompleted => !IsRun;

    public DateTimeOffset FinishTime { get; private set; }

    public TimeSpan CurrentValue { get; private set; }

    public bool IsRun => CurrentValue > TimeSpan.Zero;

    public Action? OnComplete { get; set; }

    public Action<TimeSpan>? OnTick { get; set; }

    public void Show(TimeSpan? left)
    {
        var wasRunning = IsRun;
        CurrentValue = left ?? TimeSpan.Zero;
        FinishTime = Device.Now + CurrentValue;
        OnTick?.Invoke(CurrentValue);
        if (wasRunning && IsCompleted)
            OnComplete?.Invoke();
    }

    public void StartForMinutes(int durationMin)
    {
    }

    public void StartForSeconds(int durationSec)
    {
    }

    public void Add(int duration)
    {
    }

    public void Set(int durationInSeconds)
    {
    }

    public void Finish()
    {
    }

    public void Dispose() => (OnComplete, OnTick) = (null, null);
}
