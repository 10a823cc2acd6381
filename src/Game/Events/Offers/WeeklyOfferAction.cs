using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Comes once a week, for some days. Whoever has just come into a higher cohort waits for what the next week has for them.</summary>
public sealed class WeeklyOfferAction : BankOfferAction
{
    public const string ACTION_TYPE_STRING = "weekly_offer";

    private readonly ILiveOpsActionsSave _save;

    public WeeklyOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : base(launchData, services, own) =>
        _save = own.Saves.LiveOpsActionsSave;

    public override string AnalyticsShortName => "wo";

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => _save.IsZeroWeek ? [] : base.GetAllPurchaseItemRuntimeDataForBank();

    protected override void OnStart() => _save.OnZeroWeekStarted += Finish;

    protected override void OnFinish() => _save.OnZeroWeekStarted -= Finish;
}
