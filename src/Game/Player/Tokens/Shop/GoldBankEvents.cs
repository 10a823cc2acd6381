/*
 * Binds the closing of the coins' shop to its analytics event. When OnSoftShopCloseSignal fires,
 * the lambda builds a DlgGoldBank from it, taking step time and taps from the visit.
 */
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The coins' shop was left.</summary>
[Event("dlg_gold_bank", Firebase = "from exit buy_attempt buy step_time")]
public sealed record DlgGoldBank(
    int StepTime, string TapInfo, string BuyAttempt, string Buy, [OneOf("map", "hard_bank", "settlement")] string From,
    [OneOf("back", "outside", "hard_bank", "unknown", "buy_auto")] string Exit) : EventData;

public static class GoldBankEvents
{
    /// <summary>
    /// The attempts and purchases per pack are dictionaries, so they are turned into analytics
    /// values first.
    /// </summary>
    public static void BindGoldBankEvents(this Container container) => container.BindEvent<OnSoftShopCloseSignal>(signal => new DlgGoldBank(
        signal.Visit.StepTime, signal.Visit.GetTaps(), signal.BuyAttempt.ToAnalyticsValue(), signal.Buy.ToAnalyticsValue(), signal.From, signal.Exit));
}
