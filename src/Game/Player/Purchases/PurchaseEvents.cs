using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <param name="Type">The product.</param>
/// <param name="HardBefore">Crystals.</param>
/// <param name="UniqueId">The same for all events of a purchase.</param>
[Event("buy_attempt", Firebase = "type price_USD unique_id payer_cohort_before hard_before", Forced = true, Attribution = true)]
public sealed record BuyAttempt(string Type, string PayerCohortBefore, int HardBefore, [Key("price_USD")] float PriceUsd, Guid UniqueId) : EventData;

[Event("buy_fail", Firebase = "type price_USD error unique_id payer_cohort_before hard_before", Attribution = true)]
public sealed record BuyFail(
    string Type, string PayerCohortBefore, int HardBefore, [Key("price_USD")] float PriceUsd, Guid UniqueId, string Error) : EventData;

/// <summary>The store has taken the money.</summary>
[Event("buy_success", Forced = true, Attribution = true,
    Firebase = "type currency price_currency price_USD request_id! transaction_id! count first_buy from golden_pass bp_progress unique_id payer_cohort_before hard_before")]
public sealed record BuySuccess(
    string Type, string PayerCohortBefore, int HardBefore, [Key("price_USD")] float PriceUsd, Guid UniqueId, string TransactionId, int Count, bool FirstBuy,
    [PurchasePlace] string From, string GoldenPass, string BpProgress, string RequestId, [FirebaseOnly] string Currency, [FirebaseOnly] float PriceCurrency)
    : EventData;

/// <summary>The player has the goods.</summary>
/// <param name="AfRevenue">In the store's currency.</param>
[Event("buy_verified", Forced = true, Attribution = true,
    Firebase = "type currency price_currency price_USD request_id! transaction_id! count first_buy from golden_pass "
        + "bp_progress quest_streak_level unique_id payer_cohort_before hard_before m3_segmentation")]
public sealed record BuyVerified(
    string AfCurrency, string Type, string PayerCohortBefore, int HardBefore, [Key("price_USD")] decimal PriceUsd, Guid UniqueId, string TransactionId,
    decimal AfRevenue, int Count, bool FirstBuy, [PurchasePlace] string From, string GoldenPass, string BpProgress, string QuestStreakLevel,
    [Key("m3_segmentation")] string M3Segmentation, string RequestId, [FirebaseOnly] string Currency, [FirebaseOnly] double PriceCurrency) : EventData;

[Event("buy_verified_battlepass", Firebase = "type currency price_currency price_USD first_buy", Forced = true, Attribution = true)]
public sealed record BuyVerifiedBattlepass(
    string Type, [Key("price_USD")] float PriceUsd, bool FirstBuy, [FirebaseOnly] string Currency, [FirebaseOnly] double PriceCurrency) : EventData;

[Event("buy_first", Firebase = "type price_USD count unique_id payer_cohort_before hard_before", Attribution = true)]
public sealed record BuyFirst(
    string Type, string PayerCohortBefore, int HardBefore, [Key("price_USD")] float PriceUsd, Guid UniqueId, int Count) : EventData;

/// <summary>Where in the game something was bought.</summary>
public sealed class PurchasePlaceAttribute() : OneOfAttribute("hard_bank", "dlg_offer", "dlg_battle_pass", "restored", "hot_offer");

public static class PurchaseEvents
{
    private const string BATTLE_PASS_PACK_ID = "battle_pass_1";

    public static void BindPurchaseEvents(this Container container)
    {
        container.BindEvent<OnBuyAttemptSignal>(signal => new BuyAttempt(
            signal.Type, signal.PayerCohortBefore, signal.HardBefore, signal.PriceUsd, signal.UniqueId));
        container.BindEvent<PurchaseFailedSignal>(signal => new BuyFail(
            signal.Type, signal.PayerCohortBefore, signal.HardBefore, signal.PriceUsd, signal.UniqueId, $"{signal.Error}"));
        container.BindEvent<OnBuySuccessSignal, IPlayerStanding>((signal, player) => new BuySuccess(
            signal.Type, signal.PayerCohortBefore, signal.HardBefore, signal.PriceUsd, signal.UniqueId, signal.TransactionId, signal.Count, signal.FirstBuy,
            signal.From, player.GoldenPass, player.BpProgress, signal.RequestId, signal.Currency, signal.PriceRevenue));
        container.BindEvent<OnBuyVerifiedSignal, IPlayerStanding>((signal, player) => new BuyVerified(
            signal.Currency, signal.Type, signal.PayerCohortBefore, signal.HardBefore, AnalyticsUtils.FloatToDecimal(signal.PriceUsd), signal.UniqueId,
            signal.TransactionId, (decimal)signal.PriceCurrency, signal.Count, signal.FirstBuy, signal.From, player.GoldenPass, player.BpProgress,
            player.QuestStreakLevel, player.M3Segmentation, signal.RequestId, signal.Currency, signal.PriceCurrency));
        container.BindEvent<OnBuyVerifiedSignal>(signal => signal.OrvatPackId != BATTLE_PASS_PACK_ID ? null : new BuyVerifiedBattlepass(
            signal.Type, signal.PriceUsd, signal.FirstBuy, signal.Currency, signal.PriceCurrency));
        container.BindEvent<OnBuyVerifiedSignal>(signal => !signal.FirstBuy ? null : new BuyFirst(
            signal.Type, signal.PayerCohortBefore, signal.HardBefore, signal.PriceUsd, signal.UniqueId, signal.Count));
    }
}
