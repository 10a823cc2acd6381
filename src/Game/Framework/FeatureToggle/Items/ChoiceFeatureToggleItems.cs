using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Allows only the offered variants and the default.</summary>
public abstract class ChoiceFeatureToggleItem(
    IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider, string key, string defaultValue, params string[] offered)
    : VariantFeatureToggleItem(remoteConfigProvider, saveStateProvider, key, defaultValue, offered)
{
    protected const string On = "1";
    protected const string Off = "0";

    protected sealed override bool IsAllowed(string value) => value == DefaultValue || GetAvailableValues().Contains(value);
}

public sealed class StarterPackFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider)
    : ChoiceFeatureToggleItem(remoteConfigProvider, saveStateProvider, "starter_pack_variant", "default", "price_2", "price_3", "price_5")
{
    public override IEnumerable<string> GetAnalyticsTags() => Variant == DefaultValue ? [] : [$"SPV{Variant[^1]}"];
}

public sealed class SkipButtonFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider)
    : ChoiceFeatureToggleItem(remoteConfigProvider, saveStateProvider, "skip_button_enabled", "default", On, Off)
{
    public override IEnumerable<string> GetAnalyticsTags() => Variant == DefaultValue ? [] : [$"SKB{Variant}"];
}

public sealed class Match3SegmentationFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider, ISaveStateProvider saveStateProvider)
    : ChoiceFeatureToggleItem(remoteConfigProvider, saveStateProvider, "m3_segmentation_enable", "default", On, Off)
{
    public bool IsEnabled => Variant == On;

    public override IEnumerable<string> GetAnalyticsTags() => [IsEnabled ? "m3S1" : "m3S0"];
}
