using System.Diagnostics.CodeAnalysis;

namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>Chooses between variants of features.</summary>
public interface IFeatureToggle
{
    /// <summary>None where nobody chose.</summary>
    string? GetValue(string featureName);
}

/// <summary>Values that win over those of the remote configuration, by toggle.</summary>
public interface IFeatureToggleSave
{
    /// <summary>Replaces the value that there is.</summary>
    void Add(string key, string value);

    void Remove(string key);

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}

public sealed class MockFeatureToggle : IFeatureToggle
{
    public string? GetValue(string featureName) => null;
}
