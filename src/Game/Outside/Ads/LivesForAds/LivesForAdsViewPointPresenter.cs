using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The counter of lives follows when the player has seen what they have.</summary>
public sealed class LivesForAdsViewPointPresenter(AdWindows windows, ILivesForAds feature, ITokens tokens)
    : ViewPointPresenter(windows, feature, new AdDialogs(AdDlgType.extra_lives_reward, AdDlgType.extra_lives_no_available_ads, AdDlgType.extra_lives_no_internet))
{
    private ITransaction? _transaction;

    /// <summary>The counters know of the life.</summary>
    public event Action? OnCarryOutTransaction;

    protected override void PresentAward(IAdReward? reward) => _transaction = reward is null ? null
        : tokens.CreateTransaction(reward.RewardId, reward.RewardAmount, "rewarded_ads", fromDetails: "extra_lives");

    protected override async Task ShowAwardAsync(IAdReward? reward, Guid uniqueId, CancellationToken cancellation)
    {
        try
        {
            await base.ShowAwardAsync(reward, uniqueId, cancellation);
        }
        finally
        {
            if (_transaction is not null)
                tokens.CarryOut(_transaction);
            _transaction = null;
            OnCarryOutTransaction?.Invoke();
        }
    }
}
