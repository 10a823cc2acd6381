namespace Orvat.DeveVudodad.Ads;

/// <summary>Stands in where ads are switched off: it never has one.</summary>
public sealed class FakeAdsController(IMuteSoundOnAds muteSound) : AdsController(muteSound)
{
    private bool _isInitialized;

    public override bool IsInitialized => _isInitialized;

    public override bool IsOffline => false;

    public override void Initialize()
    {
        _isInitialized = true;
        InvokeOnSdkInitializationSucceededEvent();
    }

    public override Task<bool> TryInitializeAsync(CancellationToken cancellation = default) => Task.FromResult(IsInitialized);

    public override bool IsRewardedAdReady() => false;

    public override void ShowRewardedAd() => InvokeOnRewardedAdFailedToDisplayEvent("REWARD_AD_UNIT_ID", "Unspecified");

    public override void SetUserId()
    {
    }
}
