/*
 * Turns each OnDlgWhatsNewSignal into a DlgWhatsNew analytics event once BindWhatsNewEvents has
 * run on the container. The taps are flattened into one string; time and result pass unchanged.
 */
using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

[Event("dlg_whats_new", Firebase = "step_time result!")]
public sealed record DlgWhatsNew(int StepTime, string TapInfo, string Result) : EventData;

public static class WhatsNewEvents
{
    public static void BindWhatsNewEvents(this Container container) => container.BindEvent<OnDlgWhatsNewSignal>(signal => new DlgWhatsNew(
        signal.StepTime, AnalyticsUtils.TapInfoToString(signal.TapInfo), signal.Result));
}
