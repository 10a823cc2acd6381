using Orvat.DeveVudodad.Cascades;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>A bar for the way to the next step, with what that pays at its end.</summary>
public sealed class CascadeProgressBarController : LineProgressBar
{
    [Inject] private ICascade _cascade = null!;

    [Authored] private CascadeProgressBarRewardView _rewardView = null!;

    public void Init(int collected)
    {
        _rewardView.Init(collected);
        Show(_cascade.GetState().Line, collected);
    }

    /// <param name="onProgressFilled">Told with the points of each step that is reached.</param>
    public async Task ShowProgressBarAsync(int initialValue, int addProgress, Action<int>? onProgressFilled, CancellationToken cancellation)
    {
        var line = _cascade.GetState().Line;
        await FillAsync(line, initialValue, Math.Min(initialValue + addProgress, line.Max), ShowNextRewardAsync, cancellation);
        Show(line, _cascade.Collected);

        Task ShowNextRewardAsync(int points)
        {
            onProgressFilled?.Invoke(points);
            return _rewardView.SetNewRewardAsync(points, cancellation);
        }
    }
}
