using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.DevicesPerformance;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Tests.Context.Scripts;

/// <summary>Any device will do.</summary>
public sealed class MockDevicesPerformanceTierDeterminant : IDevicesPerformanceTierDeterminant
{
    public bool IsHighEnd => false;
}

/// <summary>Nobody has chosen any value.</summary>
public sealed class MockFirebaseRemoteConfigProvider : IFirebaseRemoteConfigProvider
{
    public bool IsInitialized { get; set; } = true;

    public void Initialize() => IsInitialized = true;

    public Task SetDefaultsAsync(IDictionary<string, object> defaults, CancellationToken ct) => Task.CompletedTask;

    public Task<Result> FetchAsync(CancellationToken ct) => Task.FromResult<Result>(new SuccessResult(""));

    public string GetStringValue(string key) => "";

    public bool GetBooleanValue(string key) => false;

    public long GetLongValue(string key) => 0;

    public double GetDoubleValue(string key) => 0;

    public byte[] GetByteArrayValue(string key) => [];

    public IEnumerable<FeatureToggleData> GetFeatureToggleDates() => [];
}

/// <summary>The game was left as it should be.</summary>
public sealed class MockLastGameSessionDataProvider : ILastGameSessionDataProvider
{
    public bool IsApplicationOpenAfterExitFromLevel => false;
}
