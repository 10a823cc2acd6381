/*
 * Maps signals about ads to the analytics events sent for them. BindAdEvents registers one
 * conversion per signal: a window left or its watch button pressed, an ad viewed, and an ad paid
 * for. The last also carries an AdImpression as its Follower, which adds the feature the ad was
 * wanted for.
 */
using Orvat.DeveVudodad.Ads;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>A window that belongs to an ad was left.</summary>
/// <param name="UniqueId">The same for all that one ad brings about.</param>
[Event("dlg_ad", Firebase = "dlg_type step_time exit server_time! tutorial unique_id")]
public sealed record DlgAd(
    int StepTime, string DlgType, string Exit, bool Tutorial, Guid UniqueId, string ServerTime)
    : EventData;

/// <summary>An ad was seen.</summary>
[Event("af_ad_view", Forced = true, Attribution = true, HasOwnGuid = true)]
public sealed record AfAdView([FourDecimals] float AfRevenue, string AfCurrency, string AdUnitId, string AfAdType) : EventData;

/// <summary>Somebody paid for an ad that was seen.</summary>
[Event("af_ad_revenue", Forced = true, Attribution = true, HasOwnGuid = true)]
public sealed record AfAdRevenue([FourDecimals] float AfRevenue, string AfCurrency, string AdUnitId, string AfAdType) : EventData;

/// <summary>The same, with what the player wanted the ad for.</summary>
[Event("ad_impression", Firebase = "ad_platform ad_source ad_unit_name ad_format value currency from from_details unique_id", Forced = true)]
public sealed record AdImpression(
    float Value, string Currency, string AdUnitName, string AdFormat, string AdPlatform, string AdSource, string From, string FromDetails, Guid UniqueId,
    [FirebaseOnly, Key("value")] double Revenue) : EventData;

public static class AdEvents
{
    public static void BindAdEvents(this Container container)
    {
        container.BindEvent<OnDlgAdSignal>(signal =>
            new DlgAd(signal.StepTime, signal.DlgType, signal.Exit, signal.Tutorial, signal.UniqueId, signal.ServerTime));
        container.BindEvent<OnAfAdViewSignal>(signal => new AfAdView((float)signal.Revenue, signal.Currency, signal.AdUnitId, GetAdType(signal.AdFormat)));
        // Revenue is narrowed to float for AfRevenue and Value, while the follower also keeps the
        // full double for Firebase under the key "value". From and FromDetails are null when the
        // view context is a default struct, hence the empty strings. The follower gets the ad
        // format unmapped.
        container.BindEvent<OnAdRevenuePaidSignal>(signal => new AfAdRevenue((float)signal.Revenue, signal.Currency, signal.AdUnitId, GetAdType(signal.AdFormat))
        {
            Follower = new AdImpression(
                (float)signal.Revenue, signal.Currency, signal.AdUnitId, signal.AdFormat, signal.Platform, signal.NetworkName, signal.ViewContext.From ?? "",
                signal.ViewContext.FromDetails ?? "", signal.ViewContext.UniqueId, signal.Revenue),
        });
    }

    /// <summary>
    /// Lowercases without regard to the device's language, then renames one format: "REWARDED"
    /// becomes "rewarded_video", while "BANNER" becomes just "banner".
    /// </summary>
    private static string GetAdType(string format) => format.ToLowerInvariant() is var type && type == "rewarded" ? "rewarded_video" : type;
}
