using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Decides who gets the newer places for ads. Any one reason is enough.</summary>
public static class AdPlacementsRollout
{
    private const string ForcedEnabled = "ad_placements_rollout_forced_enabled";

    public static bool IsEnabled(IAdPlacementsRolloutSave save, IFeatureToggleSave overrides, bool isEnabledByRemoteConfig) =>
        isEnabledByRemoteConfig || save.IsEnabled || overrides.TryGetValue(ForcedEnabled, out _);
}
