using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>All that lies on the ladder, the next step in light, and how far it is to there.</summary>
public sealed class MergeProgressRewardWindow : Component
{
    [Inject] private IMergeRewards _mergeRewards = null!;
    [Inject] private IMergeProgressRewardFormatter _formatter = null!;

    [Authored] private ContentFactory _rewards = null!;
    [Authored] private BaseProgressBar _progressBar = null!;

    /// <summary>What the bar leads to.</summary>
    [Authored] private Image _rewardIcon = null!;

    protected override void OnStart()
    {
        var (points, milestones, currentIndex) = (_mergeRewards.CollectedPoints, _mergeRewards.GetMilestones(), _mergeRewards.GetCurrentMilestoneIndex());
        _rewards.SetData<MergeProgressRewardInfo>([.. milestones.Select(
            (milestone, index) => new MergeProgressRewardInfo(index, index == currentIndex, milestone.Points <= points, _formatter.Format(milestone)))]);
        var isClimbed = currentIndex >= milestones.Count;
        SetRewardIcon(isClimbed ? null : _formatter.Format(milestones[currentIndex]));
        if (_mergeRewards.GetMilestone(points) is not { } goal)
            return;
        var start = milestones.LastOrDefault(milestone => milestone.Points < goal.Points)?.Points ?? 0;
        SetProgress(points - start, goal.Points - start);
    }

    private void SetRewardIcon(MergeProgressData? data)
    {
        _rewardIcon.SceneObject.SetActive(data is not null);
        _rewardIcon.Sprite = data?.Sprite;
    }

    private void SetProgress(int currentStage, int maxStage) => _progressBar.Init(new ProgressBarData(maxStage, Math.Clamp(currentStage, 0, maxStage)));
}

/// <param name="Index">Counted from 0.</param>
public sealed record MergeProgressRewardInfo(int Index, bool IsCurrent, bool IsCollected, MergeProgressData Reward);

/// <summary>One of them. A face is seen as it will be worn.</summary>
public sealed class MergeProgressReward : Component, IDataConsumer<MergeProgressRewardInfo>
{
    [Inject] private UserProfileModule _userProfileModule = null!;

    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private Text _numberText = null!;
    [Authored] private SceneObject _currentMark = null!;
    [Authored] private SceneObject _checkObject = null!;

    /// <summary>On all that is still ahead.</summary>
    [Authored] private SceneObject _lockObject = null!;
    [Authored] private StepRewardBubbleHint _bubbleHint = null!;

    public void SetData(MergeProgressRewardInfo data)
    {
        var isFace = data.Reward.Type == MergeMilestoneRewardType.Avatar;
        _icon.Sprite = data.Reward.Sprite;
        _icon.Enabled = !isFace;
        if (isFace)
            _userProfileModule.InstantiateAvatar(data.Reward.Value, _icon.Transform);
        _amount.Value = data.Reward.Type == MergeMilestoneRewardType.Token ? data.Reward.Value : "";
        _numberText.Value = $"{data.Index + 1}";
        _currentMark.SetActive(data.IsCurrent);
        _checkObject.SetActive(data.IsCollected);
        _lockObject.SetActive(!data.IsCurrent && !data.IsCollected);
        _bubbleHint.SetMessage(data.IsCollected, data.IsCurrent);
    }
}

/// <summary>Lets the next reward tell of all the others.</summary>
public sealed class ShowMilestoneRewardsButton : MergeWindowButton
{
    protected override void OnViewShow() => AnalyticsLogger.OpenMergePass();
}
