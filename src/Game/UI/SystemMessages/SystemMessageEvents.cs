/*
 * Turns each SystemMessageSignal into a DlgSystemMessage for analytics, once
 * BindSystemMessageEvents has been called on the container.
 */
using Orvat.Framework.Analytics;
using Orvat.Framework.SystemMessages;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The program had something to say for itself.</summary>
/// <param name="Name">"show" or "close".</param>
[Event("dlg_system_message", Firebase = "type step_time", FirebaseAtStart = "type step_time name")]
public sealed record DlgSystemMessage(int StepTime, string TapInfo, string Type, string Name) : EventData;

public static class SystemMessageEvents
{
    /// <summary>
    /// The two records order their values differently. Type and Name are both strings, so the
    /// compiler wouldn't notice if they were swapped here.
    /// </summary>
    public static void BindSystemMessageEvents(this Container container) => container.BindEvent<SystemMessageSignal>(signal => new DlgSystemMessage(
        signal.StepTime, AnalyticsUtils.TapInfoToString(signal.TapInfo), signal.Type, signal.Name));
}
