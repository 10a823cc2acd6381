using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeProgressRewardFormatter"/>
public sealed class MergeProgressRewardFormatter(ICardsDataProvider cards, ITokens tokens) : IMergeProgressRewardFormatter
{
    public MergeProgressData Format(MergeRewardsByPoints? milestone) => milestone?.Reward is not { } reward
        ? new MergeProgressData()
        : new MergeProgressData(reward.RewardType, GetSpiteByReward(reward), reward.RewardType switch
        {
            MergeMilestoneRewardType.Avatar => cards.GetCurrentSkin().StepRewardAvatarId,
            MergeMilestoneRewardType.Token => tokens.GetTokenById(reward.Token.TokenId)?.ValueToString(reward.Token.Amount) ?? "",
            _ => "",
        });

    public Sprite? GetSpiteByReward(MergeReward reward) => reward.RewardType switch
    {
        MergeMilestoneRewardType.Avatar => cards.AvatarIconSprite,
        MergeMilestoneRewardType.Field => cards.KeyIconSprite,
        MergeMilestoneRewardType.Token => tokens.GetTokenById(reward.Token.TokenId)?.Icon,
        _ => null,
    };
}
