using Orvat.DeveVudodad.LiveOps;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>One bundle in a window of its own. Those for new players open it once by themselves, as soon as the store has something for them.</summary>
public sealed class SpecialOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : BundleOfferAction(launchData, services, own)
{
    public const string ACTION_TYPE_STRING = "special_offer";
    public const string STARTER_PACK_ACTION_ID = "starter_pack";
    public const string STARTER_PACK_3_ACTION_ID = "starter_pack_price_3";
    public const string STARTER_PACK_5_ACTION_ID = "starter_pack_price_5";
    public const string OFFER_AFTER_STARTER_ACTION_ID = "offer_after_starter";
    public const string SPECIAL_OFFER_HARD_ACTION_ID = "special_offer_hard";
    public const string SPECIAL_OFFER_SOFT_ACTION_ID = "special_offer_soft";

    public override string AnalyticsShortName => ActionId switch
    {
        STARTER_PACK_ACTION_ID => "sp",
        STARTER_PACK_3_ACTION_ID => "sp3",
        STARTER_PACK_5_ACTION_ID => "sp5",
        OFFER_AFTER_STARTER_ACTION_ID => "oas",
        SPECIAL_OFFER_HARD_ACTION_ID => "soh",
        SPECIAL_OFFER_SOFT_ACTION_ID => "sos",
        _ => "so",
    };

    public override bool CanBeShowForRemainder => IsAvailable;

    protected override bool NeedShowWindowOnFirstStart => IsStarterPackAction && IsAvailable;

    private bool IsStarterPackAction =>
        ActionId is STARTER_PACK_ACTION_ID or STARTER_PACK_3_ACTION_ID or STARTER_PACK_5_ACTION_ID or OFFER_AFTER_STARTER_ACTION_ID;

    /// <summary>The first one comes once, so it needs no date.</summary>
    public override string GetCalendarActionName() => ActionId == STARTER_PACK_ACTION_ID ? ActionId : base.GetCalendarActionName();
}
