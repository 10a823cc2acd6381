namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>Has no toggles, so that every feature has its default variant.</summary>
public sealed class MockFeatureToggle : IFeatureToggle
{
    public bool IsInitialized { get; private set; }

    public Task InitializeAsync(CancellationToken ct)
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public T? GetItem<T>() where T : class, IFeatureToggleItem => null;

    public string GetAnalyticsData() => "";
}
