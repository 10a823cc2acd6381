using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.FeatureToggle.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Replaces what won levels pay, from the start on and for the whole run.</summary>
public sealed class EconomyMainBalanceFeatureToggleItem(
    IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider, Match3RewardsBalance match3RewardsBalance)
    : FeatureToggleItem(remoteConfigProvider, saveStateProvider, "economy_main_balance", "")
{
    /// <summary>What was replaced; empty when nothing was.</summary>
    public string AnalyticsJson { get; private set; } = "";

    public override void Initialize()
    {
        if (EconomyMainBalanceRemoteConfig.TryParseValid(ReadRawValue(), out var config, out var analyticsJson))
            config.ApplyM3CrystalRewardsTo(match3RewardsBalance);
        AnalyticsJson = analyticsJson;
        base.Initialize();
    }

    protected override string Describe() => AnalyticsJson.Length > 0 ? AnalyticsJson : "<no valid override>";
}
