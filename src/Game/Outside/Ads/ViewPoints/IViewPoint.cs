using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The one way by which the game shows an ad.</summary>
public interface IViewPoint
{
    /// <summary>Of the ad that was asked for last.</summary>
    AdViewAnalyticsContext AnalyticsContext { get; }

    AdViewOutcome LastViewOutcome { get; }

    /// <inheritdoc cref="IAdsController.IsOffline"/>
    bool IsOffline { get; }

    bool IsAdReady();

    /// <summary>Starts the ad network if that has not happened yet.</summary>
    Task<bool> IsAdReadyAsync(CancellationToken cancellation = default);

    /// <summary>Ends with the ad: true if it was watched to its end.</summary>
    Task<bool> ShowAdAsync(CancellationToken cancellation, AdViewAnalyticsContext context);
}

public enum AdViewOutcome
{
    /// <summary>There was nothing to be seen.</summary>
    Failed = 0,

    /// <summary>Closed too early.</summary>
    NotConfirmed = 1,

    Success = 2,
}

/// <summary>Lets testers have ads without ads.</summary>
public interface ICheatsViewPoint
{
    bool? CheatForceAdReadyOverride { get; }

    bool IsCheatFakeShowAdEnabled { get; }

    float CheatFakeShowAdDuration { get; }

    AdViewOutcome CheatFakeShowAdOutcome { get; }

    void SetCheatForceAdReady(bool? isReady);

    void SetCheatFakeShowAdEnabled(bool isEnabled, float seconds);

    void SetCheatFakeShowAdOutcome(AdViewOutcome outcome);
}

/// <summary>Ties an ad to all that is told of it.</summary>
/// <param name="From">The feature that wanted it.</param>
/// <param name="FromDetails">A place in the feature.</param>
public readonly record struct AdViewAnalyticsContext(Guid UniqueId, string From, string FromDetails = "");

/// <summary>Something that the player may have for an ad.</summary>
public interface IAdFeature
{
    ReadOnlyReactiveProperty<bool> IsActive { get; }

    IReadOnlyList<IViewPointCondition> GetConditions();

    /// <summary>Begins with the numbers of a group of players, as soon as the player has won enough levels.</summary>
    void Initialize(string cohortId);

    void Cancel();

    /// <summary>Drawn anew each time.</summary>
    IAdReward? GetReward();
}

public interface IAdReward
{
    int RewardId { get; }

    int RewardAmount { get; }
}

/// <summary>Whether an ad may be offered now.</summary>
public interface IViewPointCondition
{
    bool CheckCondition();

    void Init(string cohortId);
}

/// <summary>Leads from an offer to what it gives.</summary>
public interface IViewPointPresenter : IModule
{
    ReadOnlyReactiveProperty<bool> IsPermitted { get; }

    /// <summary>False while an ad is on its way.</summary>
    ReadOnlyReactiveProperty<bool> IsInteractive { get; }

    Task AdViewRequest(CancellationToken cancellation, AdViewAnalyticsContext context);

    /// <summary>To be called whenever the answer of a condition may have changed.</summary>
    void UpdateState();
}
