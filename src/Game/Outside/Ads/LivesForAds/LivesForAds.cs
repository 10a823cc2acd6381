/*
 * Offers a life for an ad, by the numbers that CohortBalanceLoader finds for the player's cohort.
 * LivesForAds draws the reward, while LivesCountViewPointCondition, handed to the base class,
 * decides whether the player is short of lives. The condition looks up its own balance in Init and
 * refuses until that has run.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Ads;

/// <summary>A life for those who have none left.</summary>
public interface ILivesForAds : IAdFeature;

/// <inheritdoc/>
public sealed class LivesForAds(ILevelsChart levelsChart, CohortBalanceLoader<LivesForAdsBalance> balances, LivesCountViewPointCondition condition)
    : AdFeature<LivesForAdsBalance>(levelsChart, balances, condition), ILivesForAds
{
    /// <summary>Each as often as the others.</summary>
    public override IAdReward? GetReward() => Balance is { Rewards: { Count: > 0 } rewards } ? rewards[Randomness.Game.Next(rewards.Count)] : null;
}

public sealed record LivesForAdsBalance : AdBalance
{
    /// <summary>Only who has fewer lives gets one.</summary>
    public int LifeTriggerAmount { get; init; }

    public IReadOnlyList<AdReward> Rewards { get; init; } = [];
}

public sealed class LivesCountViewPointCondition(ITokens tokens, CohortBalanceLoader<LivesForAdsBalance> balances) : IViewPointCondition
{
    private LivesForAdsBalance? _balance;

    public void Init(string cohortId) => _balance = balances.GetBalance(cohortId);

    /// <summary>
    /// Unlimited lives rule the offer out. The comparison is strict: with a LifeTriggerAmount of 1,
    /// only a player with 0 lives passes.
    /// </summary>
    public bool CheckCondition() => _balance is not null && !tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited)
        && tokens.GetTokenById((int)TokenId.Life)!.Amount.CurrentValue < _balance.LifeTriggerAmount;
}
