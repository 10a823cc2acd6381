using Orvat.DeveVudodad.LevelsChart;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Ads;

/// <summary>What a won level brings, twice.</summary>
public interface IClaimX2 : IAdFeature;

/// <inheritdoc/>
public sealed class ClaimX2(ILevelsChart levelsChart, CohortBalanceLoader<ClaimX2Balance> balances, ClaimX2Cycle cycle)
    : AdFeature<ClaimX2Balance>(levelsChart, balances, cycle), IClaimX2
{
    /// <summary>The level's own reward is what counts.</summary>
    public override IAdReward? GetReward() => null;
}

public sealed record ClaimX2Balance : AdBalance
{
    public int ViewsPerDay { get; init; }
}

/// <summary>So many doubled levels a day, without a pause between them.</summary>
public interface IClaimX2Cycle
{
    /// <summary>Another day has begun.</summary>
    event Action? OnCycleReset;

    /// <summary>A level was doubled.</summary>
    event Action? OnStateChanged;

    int ViewsCount { get; }

    int ViewsPerDay { get; }

    int RemainingViews { get; }

    bool CanViewInCurrentCycle();

    void RefreshCycleIfNeeded();

    /// <summary>Counts one.</summary>
    void OnAdWatched();

    TimeSpan GetTimeUntilNextCycle();
}

/// <summary>For testers.</summary>
public interface IClaimX2CycleCheats
{
    void ForceReset();

    void RefreshCycleIfNeeded();
}

/// <inheritdoc cref="IClaimX2Cycle"/>
/// <remarks>While the clock waits for its server the day stays the same, whatever the device says.</remarks>
public sealed class ClaimX2Cycle(IClock clock, CohortBalanceLoader<ClaimX2Balance> balances, IClaimX2SaveProvider saveProvider)
    : IClaimX2Cycle, IClaimX2CycleCheats, IViewPointCondition
{
    private ClaimX2Balance? _balance;

    public event Action? OnCycleReset;

    public event Action? OnStateChanged;

    public int ViewsCount => Save.ViewsCount;

    public int RemainingViews => Math.Max(0, ViewsPerDay - ViewsCount);

    public int ViewsPerDay => (_balance ??= balances.GetBalance("")).ViewsPerDay;

    private IClaimX2Save Save => saveProvider.GetClaimX2Save();

    private DateTime Today => clock.UtcNow.Date;

    public void Init(string cohortId)
    {
        _balance = balances.GetBalance(cohortId);
        RefreshCycleIfNeeded();
    }

    public bool CheckCondition()
    {
        RefreshCycleIfNeeded();
        return CanViewInCurrentCycle();
    }

    public bool CanViewInCurrentCycle() => ViewsCount < ViewsPerDay;

    public TimeSpan GetTimeUntilNextCycle() => Today.AddDays(1) - clock.UtcNow;

    public void OnAdWatched()
    {
        RefreshCycleIfNeeded();
        Save.ViewsCount++;
        OnStateChanged?.Invoke();
    }

    public void RefreshCycleIfNeeded()
    {
        var start = new DateTime(Save.CycleStartTicks);
        if (Save.CycleStartTicks == 0 || (!clock.IsSyncPending && (start < Today || (clock.IsSynchronized && start > Today))))
            ForceReset();
        else if (!clock.IsSyncPending && start > Today.AddDays(1))
            // The device's clock was wrong by more than a day. Nobody gains by it, and nobody waits for that day.
            (Save.CycleStartTicks, Save.ViewsCount) = (Today.Ticks, ViewsPerDay);
    }

    public void ForceReset()
    {
        (Save.CycleStartTicks, Save.ViewsCount) = (Today.Ticks, 0);
        OnCycleReset?.Invoke();
    }
}
