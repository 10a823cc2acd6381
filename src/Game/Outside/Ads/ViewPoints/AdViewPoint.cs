/*
 * Shows rewarded ads through the ads controller and turns its events into a single AdViewOutcome.
 * A caller checks readiness, which may first initialize the controller, and then awaits
 * ShowAdAsync; AnalyticsContext and LastViewOutcome keep the latest request for others to read.
 * Tester overrides sit in the same object: one replaces the readiness answer, another swaps the
 * real ad for a timed wait with a chosen outcome.
 */
using Orvat.DeveVudodad.SaveSync;

namespace Orvat.DeveVudodad.Ads;

/// <inheritdoc cref="IViewPoint"/>
public sealed class AdViewPoint(IAdsController adsController, ISaveSyncModule saveSync) : IViewPoint, ICheatsViewPoint
{
    private const float DefaultFakeSeconds = 2;

    /// <summary>A network may tell of the reward after the ad has gone.</summary>
    private const float PatienceForReward = 1;

    public AdViewAnalyticsContext AnalyticsContext { get; private set; }

    public AdViewOutcome LastViewOutcome { get; private set; }

    public bool IsOffline => adsController.IsOffline;

    public bool? CheatForceAdReadyOverride { get; private set; }

    public bool IsCheatFakeShowAdEnabled { get; private set; }

    public float CheatFakeShowAdDuration { get; private set; } = DefaultFakeSeconds;

    public AdViewOutcome CheatFakeShowAdOutcome { get; private set; } = AdViewOutcome.Success;

    public bool IsAdReady() => CheatForceAdReadyOverride ?? (adsController.IsInitialized && adsController.IsRewardedAdReady());

    public async Task<bool> IsAdReadyAsync(CancellationToken cancellation = default)
    {
        // A forced answer or a missing connection makes starting the controller pointless, so both
        // skip it.
        if (CheatForceAdReadyOverride is null && !adsController.IsInitialized && !IsOffline)
            await adsController.TryInitializeAsync(cancellation);
        return IsAdReady();
    }

    public async Task<bool> ShowAdAsync(CancellationToken cancellation, AdViewAnalyticsContext context)
    {
        (AnalyticsContext, LastViewOutcome) = (context, AdViewOutcome.Failed);
        // Failed was stored just above, so it stands if no ad is ready, and also if the show is
        // cancelled or throws before an outcome is assigned.
        if (IsAdReady())
            LastViewOutcome = await (IsCheatFakeShowAdEnabled ? FakeShowAdAsync(cancellation) : RealShowAdAsync(cancellation));
        return LastViewOutcome == AdViewOutcome.Success;
    }

    public void SetCheatForceAdReady(bool? isReady) => CheatForceAdReadyOverride = isReady;

    public void SetCheatFakeShowAdEnabled(bool isEnabled, float seconds) =>
        (IsCheatFakeShowAdEnabled, CheatFakeShowAdDuration) = (isEnabled, seconds > 0 ? seconds : DefaultFakeSeconds);

    public void SetCheatFakeShowAdOutcome(AdViewOutcome outcome) => CheatFakeShowAdOutcome = outcome;

    private async ValueTask<AdViewOutcome> FakeShowAdAsync(CancellationToken cancellation)
    {
        await Wait.Seconds(CheatFakeShowAdDuration, GameTime.Unscaled, cancellation);
        return CheatFakeShowAdOutcome;
    }

    /// <summary>That the next ad can't be loaded meanwhile says nothing about this one.</summary>
    private async ValueTask<AdViewOutcome> RealShowAdAsync(CancellationToken cancellation)
    {
        AdViewOutcome? outcome = null;
        // The limit stays infinite while the ad is open, so the wait has no end in time until the
        // dismissal sets one. If the ad is dismissed at 30.0, a reward at 30.4 still gives
        // Success; with none by 31.0 the result is NotConfirmed.
        var (isShown, latest) = (false, double.PositiveInfinity);
        // Another game must not take the place of this one while the player is away.
        saveSync.IsEnabled = false;
        adsController.OnRewardedAdShowedEvent += OnShown;
        adsController.OnRewardedAdReceivedRewardEvent += OnRewarded;
        adsController.OnRewardedAdFailedToDisplayEvent += OnFailed;
        adsController.OnRewardedAdDismissedEvent += OnDismissed;
        try
        {
            adsController.ShowRewardedAd();
            // OnShown must have run by the time ShowRewardedAd returns; otherwise there is no
            // wait, and without another outcome the result is Failed. That is why the handlers are
            // added before the call.
            if (outcome is null && isShown)
                await Wait.Until(() => outcome is not null || GameTime.Unscaled.Now >= latest, cancellation);
            return outcome ?? (isShown ? AdViewOutcome.NotConfirmed : AdViewOutcome.Failed);
        }
        finally
        {
            // Runs on cancellation and exceptions too, so that no handler is left to hear the next
            // ad and save sync is turned on again.
            adsController.OnRewardedAdShowedEvent -= OnShown;
            adsController.OnRewardedAdReceivedRewardEvent -= OnRewarded;
            adsController.OnRewardedAdFailedToDisplayEvent -= OnFailed;
            adsController.OnRewardedAdDismissedEvent -= OnDismissed;
            saveSync.IsEnabled = true;
        }

        void OnShown(string adUnitId) => isShown = true;

        void OnRewarded(string adUnitId, string label, int amount) => outcome = AdViewOutcome.Success;

        void OnFailed(string adUnitId, string errorCode) => outcome = AdViewOutcome.Failed;

        void OnDismissed(string adUnitId) => latest = GameTime.Unscaled.Now + PatienceForReward;
    }
}
