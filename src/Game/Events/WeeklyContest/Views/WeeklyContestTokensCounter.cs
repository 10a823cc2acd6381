/*
 * Shows the player's tokens as a number, either set at once by Init and OnAddTokens or counted up
 * in step with the progress bar's own speed.
 */
using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Counts up with the bar.</summary>
public sealed class WeeklyContestTokensCounter : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _model = null!;

    [Authored] private HorizontalProgressBar _horizontalProgress = null!;
    [Authored] private Text _text = null!;

    public void Init(int initialTokens) => _text.Value = initialTokens.ToString(CultureInfo.CurrentCulture);

    public async ValueTask ChangeTokensInCounterAsync(int startTokens, int endTokens, CancellationToken cancellation)
    {
        // The share of the bar's full time that this stretch takes: with 2 seconds for a bar of
        // 100, going from 10 to 60 takes 1 second, and half way it reads 35. An empty or backward
        // stretch skips the loop and shows the end at once.
        var duration = _horizontalProgress.TimeDurationInSeconds * (endTokens - startTokens) / Math.Max(_horizontalProgress.MaxProgressBarStage, 1);
        for (var elapsed = 0f; elapsed < duration; elapsed += GameTime.Delta)
        {
            Init(startTokens + (int)((endTokens - startTokens) * elapsed / duration));
            await Wait.NextUpdate(cancellation);
        }
        // The loop stops short of the full time and rounds down, so the exact end is set here.
        Init(endTokens);
    }

    protected override void OnStart() => _model.OnAddTokens += OnAddTokens;

    protected override void OnDestroy() => _model.OnAddTokens -= OnAddTokens;

    private void OnAddTokens(int added) => Init(_model.Tokens);
}
