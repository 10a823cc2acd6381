/*
 * Runs the ad features that the player's targeting group lists. Initialize starts the ads services
 * and creates the features only if the group has some. CohortChangeHandler then signals each
 * completed purchase and each return of focus, upon which the module looks up the group again and
 * swaps the features if it is another one. The cheat methods go through the same swap after
 * setting an override.
 */
using Orvat.DeveVudodad.Purchases;

namespace Orvat.DeveVudodad.Ads;

/// <inheritdoc cref="IAdsTargeting"/>
public sealed class AdsTargetingModule(
    IAdsController adsController, IAdsConsentService consentService, IAdsTargetingService targeting, Container services, ICohortChangeHandler cohortChangeHandler,
    IAdsAnalytics analytics) : IAdsTargeting, ICheatsAdsTargeting, IInitializable, IDisposable
{
    /// <summary>
    /// Holds the running features by their configured names. A feature leaves it when it is
    /// cancelled, so GetFeatures reports a listed but missing one as inactive.
    /// </summary>
    private readonly OrderedDictionary<string, IAdFeature> _features = [];
    /// <summary>
    /// The group whose features were last created, kept to tell a real change from a mere signal.
    /// </summary>
    private ITargetingGroupConfig? _config;

    /// <summary>Who is offered nothing needs no ads either.</summary>
    public void Initialize()
    {
        if (targeting.GetCurrentGroupConfig() is not { AdFeatures.Count: > 0 } group)
            return;
        consentService.StartConsentFlowAsync().Forget();
        adsController.SetUserId();
        adsController.Initialize();
        CreateFeatures(group);
        cohortChangeHandler.Initialize();
        cohortChangeHandler.OnCohortChanged += HandleCohortChange;
        analytics.Initialize();
    }

    public void Dispose()
    {
        // Initialize may have returned early. Removing a handler that was never added does
        // nothing.
        cohortChangeHandler.OnCohortChanged -= HandleCohortChange;
        cohortChangeHandler.Dispose();
        CancelFeatures();
        analytics.Dispose();
    }

    public IReadOnlyList<string> GetCohortIds() => [.. targeting.GetAllGroups().Select(group => group.GroupId)];

    public string? GetCurrentCohortId() => targeting.GetCurrentGroupConfig()?.GroupId;

    public void SetCohortForCheat(string id)
    {
        targeting.SetCheatCohortOverride(id);
        HandleCohortChange();
    }

    public void ClearCohortCheatOverride()
    {
        // With null the criteria choose the group again.
        targeting.SetCheatCohortOverride(null);
        HandleCohortChange();
    }

    public IReadOnlyList<(string Name, bool IsActive)> GetFeatures() =>
        [.. (targeting.GetCurrentGroupConfig()?.AdFeatures ?? []).Select(name => (name, _features.GetValueOrDefault(name)?.IsActive.CurrentValue == true))];

    public void DisableFeature(string name)
    {
        // _config stays as it is, so signals for the same group don't bring the feature back;
        // EnableFeature or a change of group does.
        if (_features.Remove(name, out var feature))
            feature.Cancel();
    }

    public void EnableFeature(string name)
    {
        if (GetCurrentCohortId() is not { } cohortId || FindFeature(name) is not { } feature)
            return;
        _features[name] = feature;
        feature.Initialize(cohortId);
    }

    private void HandleCohortChange()
    {
        // Signals come with every return of focus, mostly without a new group. Comparing ids keeps
        // running features from being cancelled and started over each time.
        if (targeting.GetCurrentGroupConfig() is not { } group || group.GroupId == _config?.GroupId)
            return;
        // The old features must go first: both groups may list the same name, and clearing
        // afterwards would cancel the new ones.
        CancelFeatures();
        CreateFeatures(group);
    }

    private void CreateFeatures(ITargetingGroupConfig group)
    {
        _config = group;
        // A known name whose service isn't registered is skipped, but a name that FindFeature
        // doesn't know throws and ends the loop.
        foreach (var name in group.AdFeatures)
            EnableFeature(name);
    }

    private void CancelFeatures()
    {
        foreach (var feature in _features.Values)
            feature.Cancel();
        _features.Clear();
    }

    /// <summary>None for a feature that is switched off.</summary>
    private IAdFeature? FindFeature(string name) => name switch
    {
        "LivesForAds" => Find<ILivesForAds>(),
        "DailyAdChest" => Find<IDailyAdChest>(),
        "BankAd" => Find<IBankAd>(),
        "ClaimX2" => Find<IClaimX2>(),
        _ => throw new ArgumentException($"Unknown feature: {name}", nameof(name)),
    };

    private IAdFeature? Find<T>() where T : class, IAdFeature => services.TryResolve<T>(out var feature) ? feature : null;
}

/// <inheritdoc/>
public sealed class CohortChangeHandler(IInAppPurchasesModule purchases) : ICohortChangeHandler
{
    public event Action? OnCohortChanged;

    public void Initialize()
    {
        purchases.OnPurchaseCompleted += OnPurchaseCompleted;
        ApplicationEvents.FocusChanged += OnFocusChanged;
    }

    public void Dispose()
    {
        purchases.OnPurchaseCompleted -= OnPurchaseCompleted;
        ApplicationEvents.FocusChanged -= OnFocusChanged;
    }

    /// <summary>Only now is it known what the player has paid.</summary>
    private void OnPurchaseCompleted() => OnCohortChanged?.Invoke();

    private void OnFocusChanged(bool hasFocus)
    {
        // Only gaining focus counts, as time spent away may have moved the player into another
        // group, for instance by days since the last purchase.
        if (hasFocus)
            OnCohortChanged?.Invoke();
    }
}
