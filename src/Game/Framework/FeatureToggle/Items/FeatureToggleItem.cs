using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>A toggle with one key. What testers set in the save wins over the remote value.</summary>
public abstract class FeatureToggleItem(
    IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider, string key, string defaultValue) : IFeatureToggleItem
{
    public string Key { get; } = key;

    public bool IsInitialized { get; private set; }

    protected string DefaultValue { get; } = defaultValue;

    public virtual void Initialize()
    {
        Log.Info($"#FeatureToggle# {Key}={Describe()}");
        IsInitialized = true;
    }

    public void FillDefaults(IDictionary<string, object> defaults) => defaults.Add(Key, DefaultValue);

    public virtual IEnumerable<string> GetAnalyticsTags() => [];

    /// <summary>The value for the log.</summary>
    protected abstract string Describe();

    protected string ReadRawValue()
    {
        if (saveStateProvider.FeatureToggleSave.TryGetValue(Key, out var value))
            return value;
        return remoteConfigProvider.IsInitialized ? remoteConfigProvider.GetStringValue(Key) : DefaultValue;
    }
}
