using Orvat.Framework;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Keeps an ad at hand that pays for being watched, and shows it when it is asked to. Ads are named by their unit's id.</summary>
public interface IAdsController : IModule
{
    event Action? OnSdkInitializationSucceededEvent;

    event Action? OnSdkInitializationFailedEvent;

    /// <summary>An ad was asked for; <see cref="OnRewardedAdDisplayedEvent"/> follows once it is seen.</summary>
    event Action<string>? OnRewardedAdShowedEvent;

    event Action<string>? OnRewardedAdLoadedEvent;

    /// <summary>Could not be loaded, which may be the next ad while one is watched. With the network's word for it.</summary>
    event Action<string, string>? OnRewardedAdFailedEvent;

    event Action<string, string>? OnRewardedAdFailedToDisplayEvent;

    event Action<string>? OnRewardedAdDisplayedEvent;

    event Action<string>? OnRewardedAdClickedEvent;

    event Action<string>? OnRewardedAdDismissedEvent;

    /// <summary>With what the network promised, and how much of it. Comes before or after the ad is gone.</summary>
    event Action<string, string, int>? OnRewardedAdReceivedRewardEvent;

    /// <summary>For networks that say no more than that an ad has paid. What it paid comes with <see cref="OnAdRevenuePaidAnalyticsEvent"/>.</summary>
    event Action<string>? OnRewardedAdRevenuePaidEvent;

    event Action<AdRevenueData>? OnAdDisplayedAnalyticsEvent;

    event Action<AdRevenueData>? OnAdRevenuePaidAnalyticsEvent;

    bool IsInitialized { get; }

    /// <summary>Nothing can be shown before there is internet again.</summary>
    bool IsOffline { get; }

    /// <summary>Begins as soon as the player's consent allows it.</summary>
    void Initialize();

    /// <summary>Whether ads can be used, after a wait for that if need be. A cancelled wait is a no.</summary>
    Task<bool> TryInitializeAsync(CancellationToken cancellation = default);

    bool IsRewardedAdReady();

    /// <summary>Does nothing without an ad that is ready.</summary>
    void ShowRewardedAd();

    /// <summary>Tells the network who plays.</summary>
    void SetUserId();
}

/// <summary>Silence around an ad.</summary>
public interface IMuteSoundOnAds
{
    void MuteSound();

    void UnMuteSound();
}

/// <summary>Where the ads come from.</summary>
public interface IApplovinRemoteConfig
{
    bool IsEnabled { get; }

    string RewardedUnitIdAndroid { get; }

    string RewardedUnitIdIos { get; }

    /// <summary>The one of this platform.</summary>
    string RewardedUnitId { get; }

    bool IsCreativeDebuggerEnabled { get; }

    /// <summary>Their advertising ids.</summary>
    IReadOnlyList<string> TestDevices { get; }
}

public interface ICheatsApplovinAdsController
{
    void ShowCreativeDebugger();

    void ShowMediationDebugger();
}
