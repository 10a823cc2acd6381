using System.Diagnostics.CodeAnalysis;

namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>Chooses between variants of features for each player. <see cref="IFeatureToggleExtensions"/> reads them by name.</summary>
public interface IFeatureToggle
{
    bool IsInitialized { get; }

    Task InitializeAsync(CancellationToken ct);

    /// <summary>The first toggle of that class or interface, or none.</summary>
    T? GetItem<T>() where T : class, IFeatureToggleItem;

    /// <summary>Short marks of what was chosen, between blanks.</summary>
    string GetAnalyticsData();
}

/// <summary>One toggle, or a few that belong together. It keeps no value: each reading asks anew.</summary>
public interface IFeatureToggleItem
{
    /// <summary>Called once, when the remote values are there as far as they came.</summary>
    void Initialize();

    /// <summary>Adds what holds where no remote value does, by key.</summary>
    void FillDefaults(IDictionary<string, object> defaults);

    IEnumerable<string> GetAnalyticsTags();
}

public interface IContentScalingFeatureToggleItem : IFeatureToggleItem
{
    string ConfigKey { get; }
}

/// <summary>Values that win over those of the remote configuration, by toggle.</summary>
public interface IFeatureToggleSave
{
    /// <summary>Replaces the value that there is.</summary>
    void Add(string key, string value);

    void Remove(string key);

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}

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
