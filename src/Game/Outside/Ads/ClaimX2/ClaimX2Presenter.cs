using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Lets the window after a won level offer to double what it brought.</summary>
public interface IClaimX2Placement
{
    bool CanOffer();

    Task<bool> IsAvailableAsync(CancellationToken cancellation);

    /// <param name="uniqueId">Ties the ad to what the window tells of it.</param>
    Task<AdViewOutcome> ShowAsync(CancellationToken cancellation, Guid uniqueId);
}

/// <inheritdoc cref="IClaimX2Placement"/>
/// <remarks>That window says itself what became of the ad.</remarks>
public sealed class ClaimX2Presenter(AdWindows windows, IClaimX2 feature, IClaimX2Cycle cycle, ILevelRewardDoublingService doubling)
    : ViewPointPresenter(windows, feature, new AdDialogs(
        AdDlgType.level_reward_x2_reward, AdDlgType.level_reward_x2_no_available_ads, AdDlgType.level_reward_x2_no_internet)), IClaimX2Placement
{
    private const string ANALYTICS_FROM = "level_reward_x2";

    private readonly AdWindows _windows = windows;

    public bool CanOffer()
    {
        UpdateState();
        return IsActive.CurrentValue && IsPermitted.CurrentValue;
    }

    public async Task<bool> IsAvailableAsync(CancellationToken cancellation) =>
        !_windows.IsOffline && await _windows.FindReadyViewPoint(cancellation) is not null;

    public async Task<AdViewOutcome> ShowAsync(CancellationToken cancellation, Guid uniqueId)
    {
        await AdViewRequest(cancellation, new AdViewAnalyticsContext(uniqueId, ANALYTICS_FROM));
        return LastViewOutcome;
    }

    protected override Task ShowNoInternetConnectionAsync(Guid uniqueId) => Task.CompletedTask;

    protected override Task ShowUnavailableAsync(Guid uniqueId) => Task.CompletedTask;

    protected override ITransaction? PresentAward(IAdReward? reward)
    {
        cycle.OnAdWatched();
        doubling.MarkLevelRewardDoubled();
        return null;
    }
}
