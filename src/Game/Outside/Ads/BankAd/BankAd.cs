using Orvat.DeveVudodad.LevelsChart;

namespace Orvat.DeveVudodad.Ads;

/// <summary>A free tile in the bank.</summary>
public interface IBankAd : IAdFeature;

/// <inheritdoc/>
public sealed class BankAd(ILevelsChart levelsChart, CohortBalanceLoader<BankAdBalance> balances, BankAdCycle cycle)
    : AdFeature<BankAdBalance>(levelsChart, balances, cycle), IBankAd
{
    public override IAdReward? GetReward() => AdReward.Roll(Balance?.Rewards ?? []);
}

public sealed record BankAdBalance : AdBalance
{
    public int ViewsPerDay { get; init; }

    /// <summary>Between two ads.</summary>
    public int CooldownMinutes { get; init; }

    public IReadOnlyList<AdReward> Rewards { get; init; } = [];
}

public interface IBankAdCycle : IRewardedAdCycle;

public sealed class BankAdCycle(IDailyTime time, CohortBalanceLoader<BankAdBalance> balances, IBankAdSaveProvider saveProvider)
    : RewardedAdCycle<BankAdBalance>(time, balances), IBankAdCycle
{
    protected override IRewardedAdCycleSave Save => saveProvider.GetBankAdSave();

    protected override int GetViewsPerDay(BankAdBalance balance) => balance.ViewsPerDay;

    protected override TimeSpan GetCooldown(BankAdBalance balance) => TimeSpan.FromMinutes(balance.CooldownMinutes);
}

public sealed class BankAdTimerAdapter(IBankAdCycle cycle) : RewardedAdCycleTimerAdapter(cycle);
