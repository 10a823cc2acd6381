using Orvat.Framework.AppTime;

namespace Orvat.DeveVudodad.Ads;

/// <summary>So many ads a day, which begins at midnight in UTC, and a pause after each.</summary>
public interface IRewardedAdCycle
{
    /// <summary>Another day has begun.</summary>
    event Action? OnCycleReset;

    /// <summary>An ad was counted.</summary>
    event Action? OnStateChanged;

    /// <summary>Counted since the calendar began.</summary>
    int Day { get; }

    int ViewsCount { get; }

    int ViewsPerDay { get; }

    int RemainingViews { get; }

    TimeSpan GetTimeUntilNextCycle();

    /// <summary>None while no pause runs.</summary>
    TimeSpan? GetTimeUntilCooldownEnd();

    /// <summary>Counts one.</summary>
    void OnAdWatched();

    /// <summary>Whatever the pause says.</summary>
    bool CanViewInCurrentCycle();

    void RefreshCycleIfNeeded();
}

public interface IDailyTime
{
    DateTime GetDateTime();
}

/// <summary>The clock that players can't turn, and the device's until that is set.</summary>
public sealed class DailyTime(IAppTimeModule time) : IDailyTime
{
    public DateTime GetDateTime() => time.GetDateTime() is var trusted && trusted > DateTime.UnixEpoch ? trusted : Device.UtcNow;
}

/// <inheritdoc/>
/// <remarks>Nothing runs at midnight: the next one who asks begins the new day.</remarks>
public abstract class RewardedAdCycle<T>(IDailyTime time, CohortBalanceLoader<T> balances) : IRewardedAdCycle, IViewPointCondition where T : AdBalance
{
    private T? _balance;

    public event Action? OnCycleReset;

    public event Action? OnStateChanged;

    public int Day => (int)(Save.CycleStartTicks / TimeSpan.TicksPerDay);

    public int ViewsCount => Save.ViewsCount;

    public int ViewsPerDay => GetViewsPerDay(Balance);

    public int RemainingViews => Math.Max(0, ViewsPerDay - ViewsCount);

    protected abstract IRewardedAdCycleSave Save { get; }

    private T Balance => _balance ??= balances.GetBalance("");

    private DateTime Now => time.GetDateTime();

    private DateTime CooldownEnd => new DateTime(Save.CooldownStartTicks, DateTimeKind.Utc) + GetCooldown(Balance);

    public void Init(string cohortId)
    {
        _balance = balances.GetBalance(cohortId);
        RefreshCycleIfNeeded();
    }

    public bool CheckCondition()
    {
        RefreshCycleIfNeeded();
        return CanViewInCurrentCycle() && GetTimeUntilCooldownEnd() is null;
    }

    public bool CanViewInCurrentCycle() => ViewsCount < ViewsPerDay;

    public TimeSpan GetTimeUntilNextCycle() => Now.Date.AddDays(1) - Now;

    public TimeSpan? GetTimeUntilCooldownEnd() => Save.CooldownStartTicks > 0 && CooldownEnd - Now is var left && left > TimeSpan.Zero ? left : null;

    public void OnAdWatched()
    {
        RefreshCycleIfNeeded();
        Save.ViewsCount++;
        Save.LastViewTicks = Save.CooldownStartTicks = Now.Ticks;
        OnStateChanged?.Invoke();
    }

    public void RefreshCycleIfNeeded()
    {
        var today = Now.Date;
        var start = new DateTime(Save.CycleStartTicks, DateTimeKind.Utc);
        // A clock that was put right must not make anyone wait longer than usual.
        Save.CooldownStartTicks = Math.Min(Save.CooldownStartTicks, Now.Ticks);
        if (start > today.AddDays(1))
        {
            // The clock was wrong by more than a day. Nobody gains by it, and nobody waits for that day.
            Save.CycleStartTicks = today.Ticks;
            (Save.ViewsCount, Save.CooldownStartTicks) = (ViewsPerDay, 0);
        }
        else if (start < today)
        {
            ForceReset();
        }
    }

    /// <summary>Begins the day anew. Only the pause after yesterday's last ad goes on.</summary>
    public void ForceReset()
    {
        if (CanViewInCurrentCycle() || GetTimeUntilCooldownEnd() is null)
            Save.CooldownStartTicks = 0;
        (Save.CycleStartTicks, Save.ViewsCount) = (Now.Date.Ticks, 0);
        OnCycleReset?.Invoke();
    }

    protected abstract int GetViewsPerDay(T balance);

    protected abstract TimeSpan GetCooldown(T balance);
}
