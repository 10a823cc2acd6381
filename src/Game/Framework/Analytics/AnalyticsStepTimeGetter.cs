namespace Orvat.Framework.Analytics;

/// <summary>Counts the seconds for which a window is open.</summary>
public sealed class AnalyticsStepTimeGetter : Component
{
    private GameTimer? _timer;
    private int _seconds;

    public int GetStepTime() => _seconds;

    public void Clear() => _seconds = 0;

    protected override void OnEnable() => _timer = GameTimer.Every(1, () => _seconds++);

    protected override void OnDisable() => _timer?.Dispose();
}
