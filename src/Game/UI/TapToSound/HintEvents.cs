/*
 * Turns each HintSignal into a Hint for analytics, once BindHintEvents has been called on the
 * container.
 */
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.TapToSound.Impl;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The player took a hint, or let it pass.</summary>
[Event("hint", Firebase = "hint_id from result")]
public sealed record Hint(string HintId, string Type, [OneOf("scene", "M3")] string From, bool Result) : EventData;

public static class HintEvents
{
    /// <summary>
    /// HintSignal has its values in another order, and three of them are strings, so a swap would
    /// compile.
    /// </summary>
    public static void BindHintEvents(this Container container) =>
        container.BindEvent<HintSignal>(signal => new Hint(signal.Id, signal.Type, signal.From, signal.Result));
}
