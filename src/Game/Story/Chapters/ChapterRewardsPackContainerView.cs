using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Shows for a moment what lies in the chest at the end of the chapter.</summary>
public sealed class ChapterRewardsPackContainerView : FrameworkBehaviour<ChaptersController>
{
    [Inject] private ChaptersController _chaptersController = null!;

    [Authored] private Button _hintButton = null!;
    [Authored] private IInitializableView _panel = null!;
    [Authored] private SceneObject _rewards = null!;
    [Authored] private ChapterRewardView _rewardTemplate = null!;
    [Authored] private float _timeToShowContainer = 1;

    private GameTimer? _timer;

    public void ShowHint()
    {
        _timer?.Dispose();
        if (_panel.State.CurrentValue != ViewState.Invisible)
        {
            _panel.Hide();
            return;
        }
        _panel.Show();
        _timer = GameTimer.After(_timeToShowContainer, _panel.Hide, owner: this);
    }

    protected override void OnStart()
    {
        foreach (var reward in _chaptersController.ChapterRewards.Where(reward => reward.Amount != 0))
            _rewardTemplate.Create(_rewards).SetData(reward);
        _panel.Init(ViewState.Invisible);
        _hintButton.Interactable = _rewards.Children.Count > 0;
        _hintButton.Clicked += ShowHint;
    }
}
