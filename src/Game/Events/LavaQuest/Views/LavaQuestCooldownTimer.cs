using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>Only shows the time that it is told: the wait itself is in the save.</summary>
public sealed class LavaQuestCooldownTimer : ITimer
{
    public bool IsCompleted => CurrentValue <= TimeSpan.Zero;

    public DateTime FinishTime { get; private set; }

    public TimeSpan CurrentValue { get; private set; }

    public bool IsRun => !IsCompleted;

    public Action? OnComplete { get; set; }

    public Action<TimeSpan>? OnTick { get; set; }

    public void SetCooldownTime(TimeSpan? left)
    {
        var wasRunning = IsRun;
        CurrentValue = left ?? TimeSpan.Zero;
        FinishTime = Device.UtcNow + CurrentValue;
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
