using System.Globalization;
using System.Text;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Values that this version chose for everybody.</summary>
public sealed class BuiltInRemoteValues : DataAsset
{
    [Authored] private Dictionary<string, string> _values = [];

    public IReadOnlyDictionary<string, string> Values => _values;
}

/// <summary>Answers what came with the game, for there is no server yet that would choose for each player.</summary>
public sealed class BuiltInRemoteConfigProvider(BuiltInRemoteValues builtIn) : IFirebaseRemoteConfigProvider
{
    private readonly OrderedDictionary<string, string> _values = [];

    public bool IsInitialized => true;

    public void Initialize()
    {
    }

    public Task SetDefaultsAsync(IDictionary<string, object> defaults, CancellationToken ct)
    {
        foreach (var (key, value) in defaults)
            _values[key] = builtIn.Values.GetValueOrDefault(key) ?? Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        foreach (var key in builtIn.Values.Keys.Where(key => !defaults.ContainsKey(key)))
            Log.Error($"{builtIn.Id}: nobody reads the value '{key}'");
        return Task.CompletedTask;
    }

    public Task<Result> FetchAsync(CancellationToken ct) => Task.FromResult<Result>(new ErrorResult("there is no server to ask"));

    public string GetStringValue(string key) => _values.GetValueOrDefault(key) ?? "";

    public bool GetBooleanValue(string key) => bool.TryParse(GetStringValue(key), out var value) && value;

    public long GetLongValue(string key) => long.TryParse(GetStringValue(key), CultureInfo.InvariantCulture, out var value) ? value : 0;

    public double GetDoubleValue(string key) => double.TryParse(GetStringValue(key), CultureInfo.InvariantCulture, out var value) ? value : 0;

    public byte[] GetByteArrayValue(string key) => Encoding.UTF8.GetBytes(GetStringValue(key));

    public IEnumerable<FeatureToggleData> GetFeatureToggleDates() => _values.Select(entry => new FeatureToggleData(entry.Key, entry.Value));
}
