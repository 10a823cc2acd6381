using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The way to the next reward, which follows the merges at its own pace and pays what the player sees it reach.</summary>
public sealed class MergeProgressBarController : Component
{
    [Inject] private IMergeRewards _mergeRewards = null!;
    [Inject] private IMergeProgressRewardFormatter _formatter = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private BaseProgressBar _progressBar = null!;
    [Authored] private Image _reward = null!;
    [Authored] private Text _rewardAmount = null!;
    [Authored] private ITweenSequenceData _showTween = null!;
    [Authored] private ITweenSequenceData _flyTween = null!;
    [Authored] private MergeFadeController _fadeController = null!;

    /// <summary>Seconds in which the bar empties after a step.</summary>
    [Authored] private float _progressBarBackDuration = 0.35f;

    /// <summary>Shows what a step pays.</summary>
    [Authored] private SceneObject _completeStageViewTemplate = null!;

    private int _shownPoints;
    private int _points;

    /// <summary>Until it has shown all that was reached, and the player has taken it.</summary>
    public bool IsAnimating { get; private set; }

    public void ShowProgress(int points)
    {
        _points = points;
        if (!IsAnimating)
            FillAsync().Quietly().Forget();
    }

    protected override void OnWake()
    {
        _shownPoints = _points = _mergeRewards.CollectedPoints;
        ShowBar();
    }

    /// <summary>What the player didn't stay to see is theirs all the same.</summary>
    protected override void OnDestroy()
    {
        while (_mergeRewards.Transactions.Count > 0)
            CarryOutNext();
    }

    private async ValueTask FillAsync()
    {
        IsAnimating = true;
        while (_shownPoints < _points)
        {
            var (start, milestone) = GetStage();
            var next = Math.Min(_points, milestone.Points);
            var share = (next - _shownPoints) / (float)(milestone.Points - start);
            await _progressBar.SetProgressAsync(
                next - start, _shownPoints - start, DestroyToken, overridedTimeDelayInSeconds: _progressBar.TimeDurationInSeconds * share);
            _shownPoints = next;
            if (next < milestone.Points)
                continue;
            await PayAsync(milestone.Reward);
            DestroyToken.ThrowIfCancellationRequested();
            if (next < _mergeRewards.GetMaxPossiblePointsCount())
                await BackProgressBarAsync();
            ShowBar();
        }
        IsAnimating = false;
    }

    /// <summary>A ladder that is climbed keeps showing its last step, full.</summary>
    private (int Start, MergeRewardsByPoints Milestone) GetStage()
    {
        var milestone = _mergeRewards.GetMilestone(_shownPoints)!;
        return (_mergeRewards.GetMilestones().LastOrDefault(other => other.Points < milestone.Points)?.Points ?? 0, milestone);
    }

    private async ValueTask BackProgressBarAsync()
    {
        var full = _progressBar.UpdatedValue;
        _progressBar.SetText(0, _progressBar.MaxProgressBarStage);
        for (var time = 0f; time < _progressBarBackDuration; time += GameTime.Delta)
        {
            _progressBar.UpdatedValue = full * (1 - time / _progressBarBackDuration);
            await Wait.NextUpdate(DestroyToken);
        }
    }

    private async Task PayAsync(MergeReward reward)
    {
        _tokens.StopTimeOf(_mergeRewards.Transactions);
        await _viewStack.ShowModalView(new ViewData(_completeStageViewTemplate, LayersId.Main, new DataProvider(reward)));
        DestroyToken.ThrowIfCancellationRequested();
        // Whatever has a counter on the screen flies there.
        var isFlying = (TokenId)reward.Token.TokenId is TokenId.Coin or TokenId.Crystal or TokenId.Life or TokenId.LivesUnlimited or TokenId.Merge;
        if (reward.RewardType == MergeMilestoneRewardType.Token && _mergeRewards.Transactions.Count > 0)
            CarryOutNext(isFlying ? new DataProvider(_reward.Transform) : null);
        _rewardAmount.Value = "";
        await _flyTween.PlayAsync(_reward.Transform, DestroyToken);
        if (reward.RewardType == MergeMilestoneRewardType.Field)
            _fadeController.PlayHideFadeAnimation();
    }

    private void CarryOutNext(IDataProvider? flight = null)
    {
        var next = _mergeRewards.Transactions[0];
        _mergeRewards.Transactions.RemoveAt(0);
        _tokens.LetTimeGoOn([next]);
        _tokens.CarryOut(next, flight);
    }

    private void ShowBar()
    {
        var (start, milestone) = GetStage();
        _progressBar.Init(new ProgressBarData(milestone.Points - start, _shownPoints - start));
        if (_shownPoints >= milestone.Points)
        {
            _reward.SceneObject.SetActive(false);
            _rewardAmount.Value = "";
            return;
        }
        var data = _formatter.Format(milestone);
        _reward.Sprite = data.Sprite;
        _rewardAmount.Value = data.Type == MergeMilestoneRewardType.Token ? data.Value : "";
        _showTween.CreateTweenSequence(_reward.Transform).Play(0);
    }
}
