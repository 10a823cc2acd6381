/*
 * Turns the reward found in the dialog's data into a token list of one item; without a reward the
 * list is left untouched.
 */
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Shows what an ad has brought.</summary>
public sealed class AdRewardDialogRewardsComponent : Component, IDataConsumer
{
    [Authored] private IDataListConsumer _items = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<IAdReward>() is { } reward)
            _items.SetData([new TokenAmountById(reward.RewardId, reward.RewardAmount)], null);
    }
}
