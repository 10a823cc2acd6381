/*
 * Joins the extra-lives dialogs to the ILivesForAds feature and turns the reward into a token
 * transaction. Without a reward there is no transaction, so null has to be expected.
 */
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Gives a life to whoever has none.</summary>
public sealed class LivesForAdsViewPointPresenter(AdWindows windows, ILivesForAds feature, ITokens tokens)
    : ViewPointPresenter(windows, feature, new AdDialogs(AdDlgType.extra_lives_reward, AdDlgType.extra_lives_no_available_ads, AdDlgType.extra_lives_no_internet))
{
    protected override ITransaction? PresentAward(IAdReward? reward) =>
        reward is null ? null : tokens.CreateTransaction(reward.RewardId, reward.RewardAmount, "rewarded_ads", fromDetails: "extra_lives");
}
