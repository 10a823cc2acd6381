using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The awning over the part of the table that is still to be won.</summary>
public sealed class MergeFadeController : Component
{
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private IMergeRewards _mergeRewards = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Transform _cloth = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;
    [Authored] private ISoundData? _unlockSoundData = null;

    /// <summary>Says what it takes.</summary>
    [Authored] private BubbleHint _hint = null!;
    [Authored] private Button _hintButton = null!;
    [Authored] private string _hintLocalKey = "";

    public void PlayHideFadeAnimation()
    {
        if (!SceneObject.IsActive)
        {
            // Another page lies over the table.
            SceneObject.SetActive(false);
            return;
        }
        if (_unlockSoundData is not null)
            _sound.PlaySound(_unlockSoundData);
        _hideTween.CreateTweenSequence(_cloth).OnComplete(() => SceneObject.SetActive(false)).Play(0);
    }

    protected override void OnWake() => _hintButton.Clicked += ShowHint;

    protected override void OnStart() => SceneObject.SetActive(_mergeModel.GetFieldState().Cells.Any(entry => entry.Cell.Status == MergeCellStatus.Locked));

    private void ShowHint()
    {
        if (_mergeRewards.GetMilestones().FirstOrDefault(milestone => milestone.Reward.RewardType == MergeMilestoneRewardType.Field) is not { } milestone)
            return;
        _hint.HintText = _localization.Format(_hintLocalKey, Math.Max(milestone.Points - _mergeRewards.CollectedPoints, 1));
        _hint.ShowBubbleHintManually();
    }
}
