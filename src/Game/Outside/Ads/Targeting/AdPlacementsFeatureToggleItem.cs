/*
 * Reads the ad placements switch from remote config and reports the resulting rollout as an
 * analytics tag.
 */
using Orvat.DeveVudodad.Ads;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

public sealed class AdPlacementsFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider)
    : ChoiceFeatureToggleItem(remoteConfigProvider, saveStateProvider, "ad_placements_enable", Off, On, Off)
{
    private readonly ISaveStateProvider _saveStateProvider = saveStateProvider;
    private bool _isInvalidValueLogged;

    public bool IsEnabled => Variant == On;

    public override IEnumerable<string> GetAnalyticsTags()
    {
        // The tag follows the whole rollout decision, not just this switch: a player whose save
        // has the rollout enabled gets adP1 even while IsEnabled is false.
        var isRolledOut = AdPlacementsRollout.IsEnabled(_saveStateProvider.AdPlacementsRolloutSave, _saveStateProvider.FeatureToggleSave, IsEnabled);
        return [isRolledOut ? "adP1" : "adP0"];
    }

    protected override void Complain(string value)
    {
        // Only the first invalid value is logged for each instance, even if a different one
        // follows.
        if (_isInvalidValueLogged)
            return;
        _isInvalidValueLogged = true;
        LogInvalid("FeatureToggle", $"'{value}' of '{Key}'");
    }
}
