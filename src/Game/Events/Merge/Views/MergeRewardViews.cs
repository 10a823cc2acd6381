using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>What a step of the ladder pays: the season's face, a token, or the rest of the table.</summary>
public sealed class MergeCompleteProgressWindow : Component, IDataConsumer
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeProgressRewardFormatter _formatter = null!;
    [Inject] private UserProfileModule _userProfileModule = null!;

    [Authored] private Transform _avatar = null!;
    [Authored] private BubbleHintTokenItem _token = null!;
    [Authored] private Image _image = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<MergeReward>() is not { } reward)
            return;
        _token.SceneObject.SetActive(reward.RewardType == MergeMilestoneRewardType.Token);
        _image.SceneObject.SetActive(reward.RewardType == MergeMilestoneRewardType.Field);
        if (reward.RewardType == MergeMilestoneRewardType.Token)
            _token.SetData(new DataProvider(reward.Token));
        else if (reward.RewardType == MergeMilestoneRewardType.Field)
            _image.Sprite = _formatter.GetSpiteByReward(reward);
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
        var hasAvatar = rewards.Any(reward => reward.RewardType == MergeMilestoneRewardType.Avatar);
        // Whoever has the face already gets something else, which needs its room.
        _avatar.SceneObject.SetActive(hasAvatar);
        if (hasAvatar)
            _userProfileModule.InstantiateAvatar(_cardsDataProvider.GetCurrentSkin().CompleteRewardAvatarId, _avatar);
        var tokens = rewards.Where(reward => reward.RewardType == MergeMilestoneRewardType.Token).Select(reward => reward.Token);
        TokenItems.Create([.. tokens], _tokenTemplate, _tokens, _instantiator);
    }
}
