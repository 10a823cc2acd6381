using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Opens the window of the chest, and the chest.</summary>
public sealed class DailyChestPresenter(
    AdWindows windows, IDailyAdChest feature, ITokens tokens, IDailyCycle cycle, IViewStack viewStack, AdsResourcesProvider resources)
    : ViewPointPresenter(windows, feature, new AdDialogs(AdDlgType.chest_reward, AdDlgType.chest_no_available_ads, AdDlgType.chest_no_internet))
{
    public Task ShowWindowAsync() =>
        viewStack.ShowModalView(new ViewData(resources.ChestWindow, LayersId.Windows, new DataProvider(this, AdDlgType.chest_main, Guid.NewGuid())));

    protected override ITransaction? PresentAward(IAdReward? reward)
    {
        cycle.OnAdWatched();
        if (reward is null)
            return null;
        var chest = $"chest_{cycle.ViewsCount}";
        return tokens.CreateTransaction(
            reward.RewardId, reward.RewardAmount, reward.RewardId == (int)TokenId.Crystal ? chest : "rewarded_ads", fromDetails: chest);
    }
}
