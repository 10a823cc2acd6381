using Orvat.DeveVudodad.Cascades;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>A bar for the way to the next step, with what that pays at its end.</summary>
public sealed class CascadeProgressBarController : Component
{
    [Inject] private ICascade _cascade = null!;

    [Authored] private BaseProgressBar _progressBar = null!;
    [Authored] private CascadeProgressBarRewardView _rewardView = null!;

    /// <summary>How long a full bar takes to begin anew.</summary>
    [Authored] private float _progressBarBackDuration = 0.15f;

    public void Init(int collected)
    {
        _rewardView.Init(collected);
        ShowBar(collected);
    }

    /// <param name="onProgressFilled">Told with the points of each step that is reached.</param>
    public async Task ShowProgressBarAsync(int initialValue, int addProgress, Action<int>? onProgressFilled, CancellationToken cancellation)
    {
        var state = _cascade.GetState();
        var last = Math.Min(initialValue + addProgress, state.GetMaxPossibleCollected());
        for (var shown = initialValue; shown < last;)
        {
            var start = state.GetPrevTargetProgressByCollectedPoints(shown);
            var target = state.GetTargetProgressByCollectedPoints(shown);
            var end = Math.Min(last, target);
            var share = (end - shown) / (float)(target - start);
            await FillAsync(target - start, shown - start, end - start, _progressBar.TimeDurationInSeconds * share, cancellation);
            shown = end;
            if (shown < target)
                break;
            onProgressFilled?.Invoke(shown);
            await _rewardView.SetNewRewardAsync(shown, cancellation);
            if (shown < last)
                await FillAsync(target - start, target - start, 0, _progressBarBackDuration, cancellation);
        }
        ShowBar(_cascade.Collected);
    }

    private async Task FillAsync(int length, int from, int to, float seconds, CancellationToken cancellation)
    {
        _progressBar.Init(new ProgressBarData(length, from));
        await _progressBar.SetProgressAsync(to, from, cancellation, overridedTimeDelayInSeconds: seconds, needUpdateTextWhileFilling: true);
    }

    private void ShowBar(int collected)
    {
        var state = _cascade.GetState();
        if (state.GetStageTargetProgress(collected) is > 0 and var length)
            _progressBar.Init(new ProgressBarData(length, state.GetStageProgress(collected)));
    }
}
