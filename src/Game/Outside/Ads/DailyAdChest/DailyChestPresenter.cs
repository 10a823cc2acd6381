using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Opens the window of the chest, and the chest.</summary>
public sealed class DailyChestPresenter : ViewPointPresenter, IDisposable
{
    private readonly ITokens _tokens;
    private readonly IDailyCycle _cycle;
    private readonly IViewStack _viewStack;
    private readonly AdsResourcesProvider _resources;

    public DailyChestPresenter(AdWindows windows, IDailyAdChest feature, ITokens tokens, IDailyCycle cycle, IViewStack viewStack, AdsResourcesProvider resources)
        : base(windows, feature, new AdDialogs(AdDlgType.chest_reward, AdDlgType.chest_no_available_ads, AdDlgType.chest_no_internet))
    {
        (_tokens, _cycle, _viewStack, _resources) = (tokens, cycle, viewStack, resources);
        // At midnight there is a new one, whether or not its window is open.
        cycle.OnCycleReset += UpdateState;
    }

    public void Dispose() => _cycle.OnCycleReset -= UpdateState;

    public Task ShowWindowAsync() =>
        _viewStack.ShowModalView(new ViewData(_resources.ChestWindow, LayersId.Windows, new DataProvider(this, AdDlgType.chest_main, Guid.NewGuid())));

    protected override ITransaction? PresentAward(IAdReward? reward)
    {
        _cycle.OnAdWatched();
        if (reward is null)
            return null;
        var chest = $"chest_{_cycle.ViewsCount}";
        return _tokens.CreateTransaction(
            reward.RewardId, reward.RewardAmount, reward.RewardId == (int)TokenId.Crystal ? chest : "rewarded_ads", fromDetails: chest);
    }
}
