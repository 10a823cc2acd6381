using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>The chest at the end of a story. A tap lists what is in it.</summary>
public sealed class SideCharacterQuestRewardComponent : FrameworkBehaviour<ISideCharacterQuestsRewardsGiver>
{
    [Inject] private ISideCharacterQuestsRewardsGiver _rewardsGiver = null!;

    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private ITweenSequenceData _rewardFlyToCenterTweenData = null!;

    /// <param name="needShowCompleteStageAnimation">It is about to open, and keeps its secret.</param>
    public void Initialize(string sideQuestId, bool needShowCompleteStageAnimation)
    {
        if (needShowCompleteStageAnimation)
            _bubbleHint.DisableHint();
        else
            _bubbleHint.OverrideBubbleHintData(new DataProvider(_rewardsGiver.GetRewardsByQuestId(sideQuestId) ?? []));
    }

    /// <summary>Out of its picture, over all others.</summary>
    public async ValueTask FlyToCenterAsync(Transform place, CancellationToken cancellation)
    {
        SceneObject.SetParent(place.SceneObject);
        _rewardFlyToCenterTweenData.GetValueObject<TweenPositionToValueObject>()?.SetPosition(place.Position);
        await _rewardFlyToCenterTweenData.PlayAsync(Transform, cancellation);
    }
}
