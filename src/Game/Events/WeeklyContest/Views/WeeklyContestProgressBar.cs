using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>
/// The player's way through the stages. It begins where they saw it last, stops at each reward on its way, and goes on with the next stage. All of it was paid
/// before the window opened.
/// </summary>
public sealed class WeeklyContestProgressBar : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ITokens _tokens = null!;

    [Authored] private WeeklyContestTokensCounter _tokensCounter = null!;
    [Authored] private WeeklyContestTargetText _target = null!;
    [Authored] private WeeklyContestShieldObject _shieldObject = null!;
    [Authored] private WeeklyContestProgressReward _rewardTemplate = null!;
    [Authored] private HorizontalProgressBar _horizontalProgress = null!;

    /// <summary>As long as the bar: each reward stands above its own tokens.</summary>
    [Authored] private SceneObject _rewardsContainer = null!;
    [Authored] private float _delayBeforeProgressAnimation = 0.5f;
    [Authored] private SceneObject _completeStageView = null!;

    private readonly Dictionary<int, WeeklyContestProgressReward> _rewardObjectsByTargetTokens = [];

    /// <summary>What the rewards on the way pay, in their order.</summary>
    private IReadOnlyList<ITransaction> _uncounted = [];
    private int _shownTokens;
    private int _stageStart;

    public void Init(int initialTokens, IReadOnlyList<ITransaction> uncounted)
    {
        (_shownTokens, _uncounted) = (initialTokens, uncounted);
        _tokensCounter.Init(initialTokens);
        ShowStage(_weeklyContestModel.GetStageData(initialTokens)!);
    }

    public async ValueTask ShowProgress(CancellationToken cancellation)
    {
        if (_shownTokens == _weeklyContestModel.Tokens)
            return;
        await Wait.Seconds(_delayBeforeProgressAnimation, cancellation: cancellation);
        foreach (var stage in _weeklyContestModel.GetStagesToShowProgress(_shownTokens))
        {
            if (stage.TargetProgress - _stageStart != _horizontalProgress.MaxProgressBarStage)
                await ResetStageView(stage, cancellation);
            var reached = Math.Min(stage.TargetProgress, _weeklyContestModel.Tokens);
            foreach (var reward in stage.Rewards.Where(reward => reward.TargetProgress > _shownTokens && reward.TargetProgress <= reached).ToList())
            {
                await MoveTo(reward.TargetProgress, cancellation);
                await CollectReward(reward.TargetProgress, cancellation);
                var goods = _weeklyContestModel.GetRewardForStage(reward).Count;
                _tokens.Count([.. _uncounted.Take(goods)]);
                _uncounted = [.. _uncounted.Skip(goods)];
            }
            await MoveTo(reached, cancellation);
            if (reached == stage.TargetProgress)
                await _viewStack.ShowModalView(new ViewData(_completeStageView, LayersId.Windows, new DataProvider(stage)), hidePreviousView: false);
            cancellation.ThrowIfCancellationRequested();
        }
        await _tokensCounter.ChangeTokensInCounterAsync(_shownTokens, _weeklyContestModel.Tokens, cancellation);
        _target.Show(_weeklyContestModel.Tokens);
        // Who has just completed a stage sees what comes next.
        if (_weeklyContestModel.GetStageData(_weeklyContestModel.Tokens) is { } next && next.TargetProgress - _stageStart != _horizontalProgress.MaxProgressBarStage)
            await ResetStageView(next, cancellation);
    }

    private async ValueTask MoveTo(int tokens, CancellationToken cancellation)
    {
        if (tokens == _shownTokens)
            return;
        var duration = _horizontalProgress.TimeDurationInSeconds * (tokens - _shownTokens) / _horizontalProgress.MaxProgressBarStage;
        var counter = _tokensCounter.ChangeTokensInCounterAsync(_shownTokens, tokens, cancellation);
        await _horizontalProgress.SetProgressAsync(tokens - _stageStart, _shownTokens - _stageStart, cancellation, overridedTimeDelayInSeconds: duration);
        await counter;
        _shownTokens = tokens;
        // A full bar has a window of its own, and then another goal.
        if (tokens - _stageStart < _horizontalProgress.MaxProgressBarStage)
            _target.Show(tokens);
    }

    private async ValueTask CollectReward(int targetTokens, CancellationToken cancellation)
    {
        if (!_rewardObjectsByTargetTokens.Remove(targetTokens, out var reward))
            return;
        await reward.PlayCollectAnimation(cancellation);
        cancellation.ThrowIfCancellationRequested();
        reward.SceneObject.Destroy();
    }

    private async ValueTask ResetStageView(WeeklyContestStageData stage, CancellationToken cancellation)
    {
        await _shieldObject.PlayHideAnimationAsync(cancellation);
        cancellation.ThrowIfCancellationRequested();
        ShowStage(stage);
        foreach (var reward in _rewardObjectsByTargetTokens.Values)
            reward.PlayShowAnimation();
        await _shieldObject.PlayShowAnimationAsync(cancellation);
    }

    private void ShowStage(WeeklyContestStageData stage)
    {
        foreach (var old in _rewardObjectsByTargetTokens.Values)
            old.SceneObject.Destroy();
        _rewardObjectsByTargetTokens.Clear();
        var number = _weeklyContestModel.StagesData.ToList().IndexOf(stage);
        _stageStart = number == 0 ? 0 : _weeklyContestModel.StagesData[number - 1].TargetProgress;
        var width = stage.TargetProgress - _stageStart;
        _horizontalProgress.Init(width);
        _horizontalProgress.ForceSetProgress(Math.Clamp(_shownTokens - _stageStart, 0, width));
        _shieldObject.Init(number);
        _target.Show(_shownTokens);
        foreach (var data in stage.Rewards.Where(data => data.TargetProgress > _shownTokens))
        {
            var reward = _instantiator.Create(_rewardTemplate, _rewardsContainer);
            var place = (RectTransform)reward.Transform;
            place.AnchorMin = place.AnchorMax = new Vector2((float)(data.TargetProgress - _stageStart) / width, 0);
            place.AnchoredPosition = Vector2.Zero;
            reward.Init(data, number);
            _rewardObjectsByTargetTokens.Add(data.TargetProgress, reward);
        }
    }
}
