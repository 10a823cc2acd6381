/*
 * Forwards the ads controller's displayed and revenue events to the signal bus. Initialize
 * subscribes and Dispose unsubscribes, so signals are fired only between the two. Each handler
 * adds the platform, the currency and the view point's analytics context to the ad's data.
 */
namespace Orvat.DeveVudodad.Ads;

/// <summary>Tells of ads that were seen, and what the player wanted them for.</summary>
public interface IAdsAnalytics
{
    void Initialize();

    void Dispose();
}

/// <inheritdoc/>
public sealed class ApplovinAdsAnalytics(SignalBus signalBus, IViewPoint viewPoint, IAdsController adsController) : IAdsAnalytics
{
    private const string Platform = "AppLovin";
    private const string Currency = "USD";

    /// <summary>
    /// Must run once for each Dispose: a second call would subscribe again and fire every signal
    /// twice.
    /// </summary>
    public void Initialize()
    {
        adsController.OnAdDisplayedAnalyticsEvent += OnAdDisplayedAnalyticsHandler;
        adsController.OnAdRevenuePaidAnalyticsEvent += OnAdRevenuePaidAnalyticsHandler;
    }

    public void Dispose()
    {
        adsController.OnAdDisplayedAnalyticsEvent -= OnAdDisplayedAnalyticsHandler;
        adsController.OnAdRevenuePaidAnalyticsEvent -= OnAdRevenuePaidAnalyticsHandler;
    }

    /// <summary>
    /// The context is read when the event arrives, so it is whatever the view point holds at that
    /// moment.
    /// </summary>
    private void OnAdDisplayedAnalyticsHandler(AdRevenueData data) => signalBus.Fire(
        new OnAfAdViewSignal(Platform, data.NetworkName, data.AdUnitId, data.AdFormat, data.Revenue, Currency, viewPoint.AnalyticsContext));

    /// <summary>
    /// Revenue is passed on unconverted and labelled with the fixed currency.
    /// </summary>
    private void OnAdRevenuePaidAnalyticsHandler(AdRevenueData data) => signalBus.Fire(
        new OnAdRevenuePaidSignal(Platform, data.NetworkName, data.AdUnitId, data.AdFormat, data.Revenue, Currency, viewPoint.AnalyticsContext));
}

/// <summary>An ad is seen.</summary>
public sealed record OnAfAdViewSignal(
    string Platform, string NetworkName, string AdUnitId, string AdFormat, double Revenue, string Currency, AdViewAnalyticsContext ViewContext);

/// <summary>Somebody pays for an ad that was seen.</summary>
public sealed record OnAdRevenuePaidSignal(
    string Platform, string NetworkName, string AdUnitId, string AdFormat, double Revenue, string Currency, AdViewAnalyticsContext ViewContext);
