namespace Orvat.Framework.Analytics;

/// <summary>What a window's counters have noted: nothing where it has none.</summary>
/// <param name="StepTime">Whole seconds.</param>
/// <param name="TapInfo">Where it was touched.</param>
public readonly record struct WindowVisit(int StepTime, IReadOnlyList<TapData> TapInfo)
{
    /// <summary>Since the last call, or since the window opened.</summary>
    public static WindowVisit Take(SceneObject window)
    {
        var (time, taps) = (window.GetComponent<AnalyticsStepTimeGetter>(), window.GetComponent<AnalyticsTapInfoGetter>());
        var visit = new WindowVisit(time?.GetStepTime() ?? 0, taps?.GetTapInfo() ?? []);
        time?.Clear();
        taps?.Clear();
        return visit;
    }
}
