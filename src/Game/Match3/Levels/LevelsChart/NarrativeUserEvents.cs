/*
 * Turns the signal that NarrativeUserAnalyticsSender fires into an analytics event with the same
 * median time; BindLevelsChart calls the binding, which connects the two.
 */
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.LevelsChart.Impl;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The player reads the story.</summary>
[Event("signal_narrative_user", Firebase = "median_dlg_step_time", Attribution = true)]
public sealed record SignalNarrativeUser(float MedianDlgStepTime) : EventData;

public static class NarrativeUserEvents
{
    public static void BindNarrativeUserEvents(this Container container) =>
        container.BindEvent<NarrativeUserSignal>(signal => new SignalNarrativeUser(signal.MedianDlgStepTime));
}
