using Orvat.DeveVudodad.LevelsChart;

namespace Orvat.DeveVudodad.Ads;

/// <summary>A chest at home that opens for a look at the notice board.</summary>
public interface IDailyAdChest : IAdFeature;

/// <inheritdoc/>
public sealed class DailyAdChest(ILevelsChart levelsChart, CohortBalanceLoader<DailyAdChestBalance> balances, DailyCycle cycle)
    : AdFeature<DailyAdChestBalance>(levelsChart, balances, cycle), IDailyAdChest
{
    public override IAdReward? GetReward() => AdReward.Roll(Balance?.Rewards ?? []);
}

public sealed record DailyAdChestBalance : AdBalance
{
    public int ViewsPerDay { get; init; }

    /// <summary>Between two chests.</summary>
    public int CooldownHours { get; init; }

    public IReadOnlyList<AdReward> Rewards { get; init; } = [];
}

public interface IDailyCycle : IRewardedAdCycle;

public sealed class DailyCycle(IDailyTime time, CohortBalanceLoader<DailyAdChestBalance> balances, IDailyAdChestSaveProvider saveProvider)
    : RewardedAdCycle<DailyAdChestBalance>(time, balances), IDailyCycle
{
    protected override IRewardedAdCycleSave Save => saveProvider.GetDailyAdChestSave();

    protected override int GetViewsPerDay(DailyAdChestBalance balance) => balance.ViewsPerDay;

    protected override TimeSpan GetCooldown(DailyAdChestBalance balance) => TimeSpan.FromHours(balance.CooldownHours);
}

public sealed class DailyChestTimerAdapter(IDailyCycle cycle) : RewardedAdCycleTimerAdapter(cycle);
