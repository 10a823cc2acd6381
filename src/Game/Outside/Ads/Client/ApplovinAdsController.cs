using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Starts the ad network once the player's consent allows it. From then on one ad is always at hand, as far as there are any.</summary>
public sealed class ApplovinAdsController : AdsController, ICheatsApplovinAdsController, IDisposable
{
    private const float LongestStartSeconds = 15;
    private const int LongestDelayExponent = 6;

    private readonly IAdNetwork _network;
    private readonly IApplovinRemoteConfig _config;
    private readonly IAdsConsentService _consentService;
    private readonly IAttTrackingGate _attTrackingGate;
    private readonly IUser _user;
    private readonly CancellationTokenSource _lifetime = new();
    private Task<bool>? _start;
    private bool _isInitialized;
    private bool _isConsentAwaited;
    private bool _isLoading;

    /// <summary>Loads that failed in a row.</summary>
    private int _retryAttempt;

    public ApplovinAdsController(
        IUser user, IApplovinRemoteConfig config, IAdsConsentService consentService, IAttTrackingGate attTrackingGate, IMuteSoundOnAds muteSound, IAdNetwork network)
        : base(muteSound)
    {
        (_user, _config, _consentService, _attTrackingGate, _network) = (user, config, consentService, attTrackingGate, network);
        network.Loaded += OnLoaded;
        network.LoadFailed += OnLoadFailed;
        network.Displayed += OnDisplayed;
        network.DisplayFailed += OnDisplayFailed;
        network.Clicked += InvokeOnRewardedAdClickedEvent;
        network.Rewarded += InvokeOnRewardedAdReceivedRewardEvent;
        network.Hidden += OnHidden;
        network.RevenuePaid += InvokeAnalyticsEvent;
    }

    public override bool IsInitialized => _isInitialized;

    public override bool IsOffline => _network.NeedsNetwork && Device.Reachability == NetworkReachability.None;

    public void Dispose()
    {
        _lifetime.Cancel();
        _consentService.AdsRequestAllowed -= Initialize;
        _attTrackingGate.ResolvedForFirstAdRequest -= BeginLoading;
        _network.Loaded -= OnLoaded;
        _network.LoadFailed -= OnLoadFailed;
        _network.Displayed -= OnDisplayed;
        _network.DisplayFailed -= OnDisplayFailed;
        _network.Clicked -= InvokeOnRewardedAdClickedEvent;
        _network.Rewarded -= InvokeOnRewardedAdReceivedRewardEvent;
        _network.Hidden -= OnHidden;
        _network.RevenuePaid -= InvokeAnalyticsEvent;
    }

    public override void Initialize()
    {
        if (IsInitialized)
            return;
        if (!_isConsentAwaited)
            _consentService.AdsRequestAllowed += Initialize;
        _isConsentAwaited = true;
        if (_consentService.CanRequestAds)
            StartNetwork();
        else
            LogInfo("MAX SDK init deferred until UMP allows ad requests");
    }

    public override async Task<bool> TryInitializeAsync(CancellationToken cancellation = default)
    {
        if (IsInitialized || _lifetime.IsCancellationRequested || !_consentService.CanRequestAds)
            return IsInitialized;
        var start = StartNetwork();
        var latest = GameTime.Unscaled.Now + LongestStartSeconds;
        await Wait.Until(() => start.IsCompleted || GameTime.Unscaled.Now >= latest, cancellation).Quietly();
        // It may still come, and then counts for the next one who asks.
        if (!start.IsCompleted && !cancellation.IsCancellationRequested)
            LogError("Applovin MAX SDK initialization timed out");
        return IsInitialized && !cancellation.IsCancellationRequested;
    }

    public override bool IsRewardedAdReady() => IsInitialized && _network.IsReady(_config.RewardedUnitId);

    public override void ShowRewardedAd()
    {
        if (!IsRewardedAdReady())
        {
            Log.Warning($"#{nameof(ApplovinAdsController)}# Rewarded ad is not ready for ad unit ID: {_config.RewardedUnitId}");
            return;
        }
        // It may fail at once, and then the silence must be over.
        InvokeOnShowRewardedAdEvent(_config.RewardedUnitId);
        _network.Show(_config.RewardedUnitId);
    }

    public override void SetUserId() => _network.SetUserId($"{_user.UserData.UserId}");

    public void ShowCreativeDebugger() => _network.ShowCreativeDebugger();

    public void ShowMediationDebugger() => _network.ShowMediationDebugger();

    private static void LogInfo(string text) => Log.Info($"#{nameof(ApplovinAdsController)}# {text}");

    private static void LogError(string text) => Log.Error($"#{nameof(ApplovinAdsController)}# {text}");

    /// <summary>All wait for the same start. One that failed is forgotten, and the next one who asks begins anew.</summary>
    private Task<bool> StartNetwork() => _start is { IsCompleted: false } ? _start : _start = StartNetworkAsync();

    private async Task<bool> StartNetworkAsync()
    {
        try
        {
            _isInitialized = await _network.StartAsync(_config, _lifetime.Token);
        }
        catch (Exception exception) when (!_lifetime.IsCancellationRequested)
        {
            LogError($"Failed to initialize Applovin MAX SDK: {exception.Message}");
        }
        if (_lifetime.IsCancellationRequested)
            return false;
        if (!IsInitialized)
        {
            InvokeOnSdkInitializationFailedEvent();
            return false;
        }
        LogInfo("Initialized");
        InvokeOnSdkInitializationSucceededEvent();
        BeginLoading();
        return true;
    }

    private void BeginLoading()
    {
        _attTrackingGate.ResolvedForFirstAdRequest -= BeginLoading;
        if (_isLoading)
            return;
        if (!_attTrackingGate.IsResolvedForFirstAdRequest)
        {
            _attTrackingGate.ResolvedForFirstAdRequest += BeginLoading;
            return;
        }
        if (string.IsNullOrWhiteSpace(_config.RewardedUnitId))
        {
            LogError("Rewarded ad unit ID is not configured");
            return;
        }
        _isLoading = true;
        _network.Load(_config.RewardedUnitId);
    }

    private void OnLoaded(string adUnitId)
    {
        _retryAttempt = 0;
        InvokeOnRewardedAdLoadedEvent(adUnitId);
    }

    private void OnLoadFailed(string adUnitId, AdError error)
    {
        _retryAttempt++;
        InvokeOnRewardedAdFailedEvent(adUnitId, error.Code);
        // Once is enough: it is tried again and again, for as long as there is none.
        if (_retryAttempt == 1)
            LogInfo($"Rewarded ad failed to load. {adUnitId} Code: {error.Code}. Message: {error.Message}");
        Retry(adUnitId).Forget();
    }

    private async ValueTask Retry(string adUnitId)
    {
        await Wait.Seconds(1 << Math.Min(_retryAttempt, LongestDelayExponent), GameTime.Unscaled, _lifetime.Token);
        _network.Load(adUnitId);
    }

    private void OnDisplayed(AdRevenueData data)
    {
        InvokeOnRewardedAdDisplayedEvent(data.AdUnitId);
        InvokeAdDisplayedAnalyticsEvent(data);
    }

    private void OnDisplayFailed(string adUnitId, AdError error)
    {
        Log.Warning($"#{nameof(ApplovinAdsController)}# Rewarded ad failed to display. {adUnitId} Code: {error.Code}. Message: {error.Message}");
        InvokeOnRewardedAdFailedToDisplayEvent(adUnitId, error.Code);
        _network.Load(_config.RewardedUnitId);
    }

    private void OnHidden(string adUnitId)
    {
        InvokeOnRewardedAdDismissedEvent(adUnitId);
        _network.Load(_config.RewardedUnitId);
    }
}
