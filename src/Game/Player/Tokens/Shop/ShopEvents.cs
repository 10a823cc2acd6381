/*
 * Connects the closing of the coins' and the lives' shops to their analytics events.
 * BindShopEvents registers one lambda for each signal, and that lambda copies the signal's values
 * into the event record.
 */
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The coins' shop was left.</summary>
[Event("dlg_gold_bank", Firebase = "from exit buy_attempt buy step_time")]
public sealed record DlgGoldBank(
    int StepTime, string TapInfo, string BuyAttempt, string Buy, [OneOf("map", "hard_bank", "settlement")] string From,
    [OneOf("back", "outside", "hard_bank", "unknown", "buy_auto")] string Exit) : EventData;

/// <inheritdoc cref="OnLivesShopCloseSignal"/>
[Event("dlg_lives_bank", Firebase = "from exit total_lives total_unlim_lives buy_attempt buy step_time hot_offer_type")]
public sealed record DlgLivesBank(
    int StepTime, int BuyAttempt, int Buy, string From, string HotOfferType,
    [OneOf("back", "outside", "hard_bank", "auto", "unknown", "buy_hot_offer")] string Exit, int TotalLives, int TotalUnlimLives) : EventData;

public static class ShopEvents
{
    public static void BindShopEvents(this Container container)
    {
        // Attempts and purchases are kept per pack here, so the dictionaries are converted first.
        container.BindEvent<OnSoftShopCloseSignal>(signal => new DlgGoldBank(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.BuyAttempt.ToAnalyticsValue(), signal.Buy.ToAnalyticsValue(), signal.From, signal.Exit));
        // Attempts and purchases are plain numbers here. Arguments go by position and several
        // neighbours are integers, so a swap would still compile. The unlimited lives are sent in
        // seconds.
        container.BindEvent<OnLivesShopCloseSignal>(signal => new DlgLivesBank(
            signal.StepTime, signal.BuyAttempt, signal.Buy, signal.From, signal.HotOfferType, signal.Exit, signal.TotalLives, signal.TotalUnlimLivesInSeconds));
    }
}
