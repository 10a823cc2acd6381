using Google.Protobuf.WellKnownTypes;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Decides who gets the newer places for ads. Any one reason is enough.</summary>
public static class AdPlacementsRollout
{
    private const string ForcedEnabled = "ad_placements_rollout_forced_enabled";
    private const string ServerSwitch = "adrewards_620";

    /// <summary>The server may switch it for a single player, by 1 and 0. All else leaves it as it is.</summary>
    public static void ApplyUserSharedState(string json, IAdPlacementsRolloutSave save)
    {
        if (!UssStateAnalyticsReceiver.TryGetStateJson(json, out var state)
            || !Struct.Parser.ParseJson(state).Fields.TryGetValue(ServerSwitch, out var value))
            return;
        if (value is { KindCase: Value.KindOneofCase.NumberValue, NumberValue: 0 or 1 })
            save.IsEnabled = value.NumberValue == 1;
        else
            Log.Info($"#AdPlacementsRollout# The server's {ServerSwitch} is neither 0 nor 1: {value}");
    }

    public static bool IsEnabled(IAdPlacementsRolloutSave save, IFeatureToggleSave overrides, bool isEnabledByRemoteConfig) =>
        isEnabledByRemoteConfig || save.IsEnabled || overrides.TryGetValue(ForcedEnabled, out _);
}
