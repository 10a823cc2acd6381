using Orvat.Framework;

namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>Values that are chosen outside the game, for each player. Empty ones as long as it is not initialized.</summary>
public interface IFirebaseRemoteConfigProvider
{
    bool IsInitialized { get; }

    void Initialize();

    /// <summary>What holds where there is no remote value.</summary>
    Task SetDefaultsAsync(IDictionary<string, object> defaults, CancellationToken ct);

    Task<Result> FetchAsync(CancellationToken ct);

    string GetStringValue(string key);

    bool GetBooleanValue(string key);

    long GetLongValue(string key);

    double GetDoubleValue(string key);

    byte[] GetByteArrayValue(string key);

    IEnumerable<FeatureToggleData> GetFeatureToggleDates();
}

public sealed record FeatureToggleData(string Key, string Value);
