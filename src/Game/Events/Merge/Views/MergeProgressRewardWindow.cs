using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>All that lies on the ladder, the next step in light.</summary>
public sealed class MergeProgressRewardWindow : Component
{
    [Inject] private IMergeRewards _mergeRewards = null!;
    [Inject] private IMergeProgressRewardFormatter _formatter = null!;

    [Authored] private ContentFactory _rewards = null!;

    protected override void OnStart()
    {
        var points = _mergeRewards.CollectedPoints;
        var next = _mergeRewards.GetMilestones().FirstOrDefault(milestone => milestone.Points > points);
        _rewards.SetData<MergeProgressRewardInfo>(
            [.. _mergeRewards.GetMilestones().Select(milestone => new MergeProgressRewardInfo(milestone == next, milestone.Points <= points, _formatter.Format(milestone)))]);
    }
}

public sealed record MergeProgressRewardInfo(bool IsCurrent, bool IsCollected, MergeProgressData Data);

public sealed class MergeProgressReward : Component, IDataConsumer<MergeProgressRewardInfo>
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private SceneObject _currentMark = null!;
    [Authored] private SceneObject _collectedMark = null!;
    [Authored] private StepRewardBubbleHint _bubbleHint = null!;

    public void SetData(MergeProgressRewardInfo data)
    {
        _icon.Sprite = data.Data.Sprite;
        _amount.Value = data.Data.Type == MergeMilestoneRewardType.Token ? data.Data.Value : "";
        _currentMark.SetActive(data.IsCurrent);
        _collectedMark.SetActive(data.IsCollected);
        _bubbleHint.SetMessage(data.IsCollected, data.IsCurrent);
    }
}

/// <summary>Lets the next reward tell of all the others.</summary>
public sealed class ShowMilestoneRewardsButton : MergeWindowButton
{
    protected override void OnViewShow() => AnalyticsLogger.OpenMergePass();
}
