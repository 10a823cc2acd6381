using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.FeatureToggle.Impl;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>The owner's switches.</summary>
public interface IPushNotificationsConfig
{
    bool IsEnabled { get; }

    bool EnablePushForChurned { get; }

    bool EnablePushForGameplay { get; }
}

/// <summary>Which reminders there are for this player.</summary>
public interface IPushNotificationsCategoriesConfig
{
    bool IsEnabled { get; }

    /// <summary>Those for who stays away.</summary>
    bool IsChurnedPushesEnabled { get; }

    /// <summary>Those about what is going on in the game.</summary>
    bool IsGameplayPushesEnabled { get; }
}

/// <summary>The owner's switches, with what the player's variant changes of them.</summary>
public sealed class PushNotificationsCategoriesConfig(IPushNotificationsConfig config, IFeatureToggle featureToggle) : IPushNotificationsCategoriesConfig
{
    public bool IsEnabled => Read("is_enabled", config.IsEnabled);

    public bool IsChurnedPushesEnabled => IsEnabled && Read("enable_push_for_churned", config.EnablePushForChurned);

    public bool IsGameplayPushesEnabled => IsEnabled && Read("enable_push_for_gameplay", config.EnablePushForGameplay);

    private bool Read(string key, bool usual)
    {
        if (featureToggle.GetItem<PushNotificationsFeatureToggleItem>() is not { } item || item.IsDefaultValue())
            return usual;
        try
        {
            return JObject.Parse(item.GetRawValue())[key] is { Type: JTokenType.Boolean } value ? (bool)value : usual;
        }
        catch (JsonException)
        {
            item.LogInvalidValueIfNeeded(item.GetRawValue());
            return usual;
        }
    }
}
