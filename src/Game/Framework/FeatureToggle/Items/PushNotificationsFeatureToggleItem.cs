using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>A document that lies over the switches of notifications. Who reads it says here when it is of no use.</summary>
public sealed class PushNotificationsFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider)
    : FeatureToggleItem(remoteConfigProvider, saveStateProvider, "push_notifications_config", "default")
{
    private string _loggedInvalidRawValue = "";

    public static bool IsDefaultRawValue(string value) => string.IsNullOrWhiteSpace(value) || value == "default";

    public string GetRawValue() => ReadRawValue();

    public bool IsDefaultValue() => IsDefaultRawValue(GetRawValue());

    /// <summary>Once for each value.</summary>
    public void LogInvalidValueIfNeeded(string rawValue)
    {
        if (!IsInitialized || IsDefaultRawValue(rawValue) || rawValue == _loggedInvalidRawValue)
            return;
        _loggedInvalidRawValue = rawValue;
        Log.Exception(new InvalidDataException(
            $"#{nameof(PushNotificationsFeatureToggleItem)}# Failed to merge '{Key}' value, Orvat Remote Config is used"));
    }

    protected override string Describe() => GetRawValue();
}
