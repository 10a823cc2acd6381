using Orvat.DeveVudodad.Offers.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The window of an offer was left.</summary>
/// <param name="DlgContext">Where the player stood in it.</param>
/// <param name="LeftTime">Seconds until the offer ends.</param>
[Event("dlg_offer",
    Firebase = "exit step_time from from_details action_name type golden_pass bp_progress target_type left_time dlg_context payer_cohort_before hard_before")]
public sealed record DlgOffer(
    int StepTime, string TapInfo, string From, string FromDetails, string ActionName, [OneOf("close", "outside", "complete", "unknown")] string Exit,
    string PayerCohortBefore, int HardBefore, string Type, [OmittedAtDefault] string? DlgContext, string TargetType, float LeftTime, string GoldenPass,
    string BpProgress) : EventData;

public static class OfferEvents
{
    public static void BindOfferEvents(this Container container) => container.BindEvent<OnDlgOfferSignal, IPlayerStanding>((signal, player) => new DlgOffer(
        signal.Visit.StepTime, signal.Visit.GetTaps(), signal.From, signal.FromDetails, signal.ActionName, signal.Exit, signal.PayerCohortBefore, signal.HardBefore,
        signal.Type, signal.DlgContext, signal.TargetType, signal.LeftTime, player.GoldenPass, player.BpProgress));
}
