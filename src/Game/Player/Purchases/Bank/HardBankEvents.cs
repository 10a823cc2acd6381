using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The bank was left.</summary>
/// <param name="AdOffer">Whether there was an ad to watch for a gift.</param>
[Event("dlg_hard_bank",
    Firebase = "from exit more_offers buy_attempt buy step_time temp_offer unique_offer sort_order content! payer_cohort_before hard_before quest_streak_level ad_offer! ad_offer_watched")]
public sealed record DlgHardBank(
    int StepTime, string BuyAttempt, string Buy, string From, [OneOf("back", "outside", "unknown", "buy_auto", "dlg_offer")] string Exit, bool MoreOffers,
    string PayerCohortBefore, int HardBefore, string TempOffer, string UniqueOffer, bool SortOrder, string QuestStreakLevel, string Content,
    bool AdOfferWatched, [OneOf("none", "cooldown", "available")] string AdOffer) : EventData;

/// <param name="TimeOpen">Seconds until it was there.</param>
[Event("dlg_hard_bank_open", Firebase = "from temp_offer unique_offer sort_order content! time_open", Attribution = true)]
public sealed record DlgHardBankOpen(string From, string TempOffer, string UniqueOffer, bool SortOrder, float TimeOpen, string Content) : EventData;

public static class HardBankEvents
{
    public static void BindHardBankEvents(this Container container)
    {
        container.BindEvent<OnHardShopCloseSignal>(signal => new DlgHardBank(
            signal.StepTime, signal.BuyAttempt.ToAnalyticsValue(), signal.Buy.ToAnalyticsValue(), signal.From, signal.Exit, signal.IsMoreOffersClicked,
            signal.PayerCohortBefore, signal.HardBefore, signal.Offering.TempOffer, signal.Offering.UniqueOffer, signal.Offering.SortOrder,
            signal.QuestStreakLevel, signal.Offering.Content, signal.AdOfferWatched, signal.AdOffer));
        container.BindEvent<OnHardShopOpenSignal>(signal => new DlgHardBankOpen(
            signal.From, signal.Offering.TempOffer, signal.Offering.UniqueOffer, signal.Offering.SortOrder, signal.TimeOpen, signal.Offering.Content));
    }
}
