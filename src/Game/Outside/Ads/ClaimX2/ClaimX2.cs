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

/// <summary>So many doubled levels a day. While the clock waits for its server the day stays the same, whatever the device says.</summary>
public sealed class ClaimX2Cycle(IClock clock, CohortBalanceLoader<ClaimX2Balance> balances, IClaimX2SaveProvider saveProvider) : IViewPointCondition
{
    private ClaimX2Balance? _balance;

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
        return Save.ViewsCount < ViewsPerDay;
    }

    public void OnAdWatched()
    {
        RefreshCycleIfNeeded();
        Save.ViewsCount++;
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

    public void ForceReset() => (Save.CycleStartTicks, Save.ViewsCount) = (Today.Ticks, 0);
}
