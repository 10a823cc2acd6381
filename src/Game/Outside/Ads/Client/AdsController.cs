namespace Orvat.DeveVudodad.Ads;

/// <summary>Tells of ads, and keeps the game quiet while one is seen.</summary>
public abstract class AdsController(IMuteSoundOnAds muteSound) : IAdsController
{
    public event Action? OnSdkInitializationSucceededEvent;

    public event Action? OnSdkInitializationFailedEvent;

    public event Action<string>? OnRewardedAdShowedEvent;

    public event Action<string>? OnRewardedAdLoadedEvent;

    public event Action<string, string>? OnRewardedAdFailedEvent;

    public event Action<string, string>? OnRewardedAdFailedToDisplayEvent;

    public event Action<string>? OnRewardedAdDisplayedEvent;

    public event Action<string>? OnRewardedAdClickedEvent;

    public event Action<string>? OnRewardedAdDismissedEvent;

    public event Action<string, string, int>? OnRewardedAdReceivedRewardEvent;

    public event Action<string>? OnRewardedAdRevenuePaidEvent;

    public event Action<AdRevenueData>? OnAdDisplayedAnalyticsEvent;

    public event Action<AdRevenueData>? OnAdRevenuePaidAnalyticsEvent;

    public abstract bool IsInitialized { get; }

    public abstract bool IsOffline { get; }

    public abstract void Initialize();

    public abstract Task<bool> TryInitializeAsync(CancellationToken cancellation = default);

    public abstract bool IsRewardedAdReady();

    public abstract void ShowRewardedAd();

    public abstract void SetUserId();

    protected void InvokeOnSdkInitializationSucceededEvent() => OnSdkInitializationSucceededEvent?.Invoke();

    protected void InvokeOnSdkInitializationFailedEvent() => OnSdkInitializationFailedEvent?.Invoke();

    protected void InvokeOnShowRewardedAdEvent(string adUnitId)
    {
        muteSound.MuteSound();
        OnRewardedAdShowedEvent?.Invoke(adUnitId);
    }

    protected void InvokeOnRewardedAdLoadedEvent(string adUnitId) => OnRewardedAdLoadedEvent?.Invoke(adUnitId);

    protected void InvokeOnRewardedAdFailedEvent(string adUnitId, string errorCode) => OnRewardedAdFailedEvent?.Invoke(adUnitId, errorCode);

    protected void InvokeOnRewardedAdFailedToDisplayEvent(string adUnitId, string errorCode)
    {
        muteSound.UnMuteSound();
        OnRewardedAdFailedToDisplayEvent?.Invoke(adUnitId, errorCode);
    }

    protected void InvokeOnRewardedAdDisplayedEvent(string adUnitId) => OnRewardedAdDisplayedEvent?.Invoke(adUnitId);

    protected void InvokeOnRewardedAdClickedEvent(string adUnitId) => OnRewardedAdClickedEvent?.Invoke(adUnitId);

    protected void InvokeOnRewardedAdDismissedEvent(string adUnitId)
    {
        muteSound.UnMuteSound();
        OnRewardedAdDismissedEvent?.Invoke(adUnitId);
    }

    protected void InvokeOnRewardedAdReceivedRewardEvent(string adUnitId, string label, int amount)
    {
        muteSound.UnMuteSound();
        OnRewardedAdReceivedRewardEvent?.Invoke(adUnitId, label, amount);
    }

    protected void InvokeOnRewardedAdRevenuePaidEvent(string adUnitId) => OnRewardedAdRevenuePaidEvent?.Invoke(adUnitId);

    protected void InvokeAdDisplayedAnalyticsEvent(AdRevenueData data) => OnAdDisplayedAnalyticsEvent?.Invoke(data);

    protected void InvokeAnalyticsEvent(AdRevenueData data) => OnAdRevenuePaidAnalyticsEvent?.Invoke(data);
}
