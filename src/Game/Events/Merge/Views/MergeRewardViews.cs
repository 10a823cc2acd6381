using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>What a step of the ladder pays: the season's face, or a token.</summary>
public sealed class MergeCompleteProgressWindow : Component, IDataConsumer
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private UserProfileModule _userProfileModule = null!;

    [Authored] private Transform _avatar = null!;
    [Authored] private BubbleHintTokenItem _token = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        var reward = dataProvider?.GetData<MergeReward>();
        var isToken = reward?.RewardType == MergeMilestoneRewardType.Token;
        _token.SceneObject.SetActive(isToken);
        if (isToken)
            _token.SetData(new DataProvider(reward!.Token));
        else
            _userProfileModule.InstantiateAvatar(_cardsDataProvider.GetCurrentSkin().StepRewardAvatarId, _avatar);
    }
}

/// <summary>What four full shelves pay: a face, and what there is besides.</summary>
public sealed class MergeCompleteRewardsView : Component
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeRewards _mergeRewards = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private UserProfileModule _userProfileModule = null!;

    [Authored] private Transform _avatar = null!;
    [Authored] private Transform _tokens = null!;
    [Authored] private SceneObject _tokenTemplate = null!;

    protected override void OnStart()
    {
        var rewards = _mergeRewards.GetCompleteRewards();
        if (rewards.Any(reward => reward.RewardType == MergeMilestoneRewardType.Avatar))
            _userProfileModule.InstantiateAvatar(_cardsDataProvider.GetCurrentSkin().CompleteRewardAvatarId, _avatar);
        var tokens = rewards.Where(reward => reward.RewardType == MergeMilestoneRewardType.Token).Select(reward => reward.Token);
        TokenItems.Create([.. tokens], _tokenTemplate, _tokens, _instantiator);
    }
}
