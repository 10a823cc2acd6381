using Engine.UI;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>A bar for the way through the present stage. Behind a full one it begins anew.</summary>
public class LineProgressBar : Component
{
    [Authored] private BaseProgressBar _progressBar = null!;

    /// <summary>For the number of the stage.</summary>
    [Authored] private Text? _stageText = null;

    /// <summary>How long a full bar takes to begin anew.</summary>
    [Authored] private float _progressBarBackDuration = 0.15f;

    /// <summary>In place of the bar's own time. Who has come far needn't watch each stage as long as a single one.</summary>
    [Authored] private List<FillDurationByDistance> _fillDurationByDistance = [];

    /// <summary>Of the stage that fills.</summary>
    private int _start;

    /// <summary>Told with the points that the bar has come to while it fills.</summary>
    public event Action<int>? Counted;

    public void Show(StageLine line, int points)
    {
        if (line.Max == 0)
            return;
        var stage = line.GetStage(points);
        ShowStage(stage);
        _progressBar.Init(new ProgressBarData(line.GetLength(stage), line.GetPointsInStage(points)));
    }

    /// <param name="onStageFilled">Told with the points of each stage that is full. The next one waits for it.</param>
    public async Task FillAsync(StageLine line, int from, int to, Func<int, Task> onStageFilled, CancellationToken cancellation)
    {
        var seconds = DurationByDistance.Find(_fillDurationByDistance, line.GetStage(to) - line.GetStage(from)) ?? _progressBar.TimeDurationInSeconds;
        for (var shown = from; shown < to;)
        {
            var stage = line.GetStage(shown);
            var (start, length) = (line.GetStart(stage), line.GetLength(stage));
            _start = start;
            var end = Math.Min(to, start + length);
            ShowStage(stage);
            await FillAsync(length, shown - start, end - start, seconds * (end - shown) / length, cancellation);
            shown = end;
            if (shown < start + length)
                break;
            await onStageFilled(shown);
            if (shown < to)
                await FillAsync(length, length, 0, _progressBarBackDuration, cancellation);
        }
        Show(line, to);
    }

    protected override void OnWake() => _progressBar.Counted += count => Counted?.Invoke(_start + count);

    private void ShowStage(int stage)
    {
        if (_stageText is not null)
            _stageText.Value = $"{stage + 1}";
    }

    private async Task FillAsync(int length, int from, int to, float seconds, CancellationToken cancellation)
    {
        _progressBar.Init(new ProgressBarData(length, from));
        // Nothing is lost when the bar begins anew, so nothing counts down.
        await _progressBar.SetProgressAsync(to, from, cancellation, overridedTimeDelayInSeconds: seconds, needUpdateTextWhileFilling: to > from);
    }
}
