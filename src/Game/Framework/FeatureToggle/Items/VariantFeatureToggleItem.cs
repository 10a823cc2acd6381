using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Names the variant of a feature. What is no name of one counts as the default.</summary>
/// <param name="offered">What testers can choose with one tap.</param>
public abstract class VariantFeatureToggleItem(
    IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider, string key, string defaultValue, string[] offered)
    : FeatureToggleItem(remoteConfigProvider, saveStateProvider, key, defaultValue)
{
    public string Variant => Normalize(ReadRawValue());

    public IReadOnlyList<string> GetAvailableValues() => offered;

    protected abstract bool IsAllowed(string value);

    protected virtual string Normalize(string value)
    {
        if (IsAllowed(value))
            return value;
        if (IsInitialized)
            Complain(value);
        return DefaultValue;
    }

    protected virtual void Complain(string value) => LogInvalid("FeatureToggle", $"'{value}'");

    protected void LogInvalid(string tag, string value) =>
        Log.Exception(new InvalidDataException($"#{tag}# The invalid value {value} has been replaced by '{DefaultValue}'"));

    protected sealed override string Describe() => Variant;
}
