/*
 * Shows the state of the ad module, its ad unit ids and the player's consent, and lets testers set
 * off the steps between them by hand. The labels are worked out when a page is built, so they are
 * a snapshot until the next rebuild. Both the consent flow and the retry button end in
 * InitializeAds, which starts the module, logs the state and rebuilds the panel.
 */
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Shows testers whether there are ads, and why not.</summary>
public sealed class AdsControllerCheatsPart(IApplovinRemoteConfig config, IAdsConsentService consent, IAttTrackingGate attTrackingGate) : AdsCheatsPart<IAdsController>
{
    /// <summary>
    /// Stays null where nothing is bound for it; the two debugger buttons then say so in their
    /// names and do nothing when pressed.
    /// </summary>
    [Inject(Optional = true)] private ICheatsApplovinAdsController? _debugger = null;

    private string Readiness => Module.IsRewardedAdReady() ? "Ready" : "Not Ready";

    /// <summary>
    /// Showing an ad doesn't rebuild the page from here, so the readiness in the names can be out
    /// of date until Check Ready is pressed.
    /// </summary>
    [CheatsGroup("Ads", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("", _debugger is null ? "Show Creative Debugger - not available" : "Show Creative Debugger", () => _debugger?.ShowCreativeDebugger()),
        Button("", _debugger is null ? "Show Mediation Debugger - not available" : "Show Mediation Debugger", () => _debugger?.ShowMediationDebugger()),
        Button("", $"Show Rewarded Ad ({Readiness})", Module.ShowRewardedAd),
        Button("", $"Check Ready: {Readiness}", ModuleCheats.RebuildCheatsPanelView),
    ];

    [CheatsGroup("Ads/Ad Unit Info", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> AdUnitInfo() =>
    [
        Label($"SDK Initialized: {Module.IsInitialized}"),
        Label($"Android Ad Unit ID: {OrNotSet(config.RewardedUnitIdAndroid)}"),
        Label($"iOS Ad Unit ID: {OrNotSet(config.RewardedUnitIdIos)}"),
        Label($"Current Ad Unit ID: {OrNotSet(config.RewardedUnitId)}"),
        Label($"Ad Ready: {Module.IsRewardedAdReady()}"),
    ];

    /// <summary>
    /// The privacy form rebuilds the panel from its callback, not on the press. The reset button
    /// only logs a warning and leaves consent as it is.
    /// </summary>
    [CheatsGroup("Ads/UMP", ViewType = GroupViewType.VerticalList)]
    public IEnumerable<CheatItem> Consent() =>
    [
        Button("", "Run UMP consent flow", () => RunConsentFlow().Forget()),
        Button("", "Show privacy options form", () => consent.ShowPrivacyOptions(_ => ModuleCheats.RebuildCheatsPanelView())),
        Button("", "Reset UMP + run consent flow", () => Log.Warning($"#{nameof(AdsControllerCheatsPart)}# Reset UMP is only available in development builds.")),
        Button("", "Retry MAX init (Initialize)", InitializeAds),
    ];

    [CheatsGroup("Ads/UMP/Status", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> ConsentStatus() =>
    [
        Label($"CanRequestAds: {consent.CanRequestAds}"),
        Label($"Privacy options required: {consent.IsPrivacyOptionsRequired}"),
        Label($"ATT resolved for 1st ad: {attTrackingGate.IsResolvedForFirstAdRequest}"),
        Label($"MAX initialized: {Module.IsInitialized}"),
        Label($"Rewarded ready: {Module.IsRewardedAdReady()}"),
    ];

    private static string OrNotSet(string id) => id.Length > 0 ? id : "Not Set";

    private async Task RunConsentFlow()
    {
        // Initialization waits for the consent flow to end, and doesn't happen if the flow throws.
        await consent.StartConsentFlowAsync();
        InitializeAds();
    }

    private void InitializeAds()
    {
        Module.Initialize();
        Log.Info($"#{nameof(AdsControllerCheatsPart)}# Initialize() called. IsInitialized={Module.IsInitialized}, CanRequestAds={consent.CanRequestAds}");
        ModuleCheats.RebuildCheatsPanelView();
    }
}
