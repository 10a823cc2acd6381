namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Remote values that belong together. They tell what is known of the player, so nobody may set them by hand.</summary>
public abstract class RemoteFeatureToggleItem(params string[] keys) : IFeatureToggleItem
{
    protected abstract object Default { get; }

    public void Initialize()
    {
        foreach (var key in keys)
            Log.Info($"#FeatureToggle# {key}={Read(key)}");
    }

    public void FillDefaults(IDictionary<string, object> defaults)
    {
        foreach (var key in keys)
            defaults.Add(key, Default);
    }

    public IEnumerable<string> GetAnalyticsTags() => [];

    protected abstract object Read(string key);
}

/// <summary>The groups of the experiments that the player takes part in; empty ones for none.</summary>
public sealed class AbExperimentFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider) : RemoteFeatureToggleItem(Keys)
{
    private static readonly string[] Keys = [.. Enumerable.Range(1, 6).Select(number => $"ab_experiment_{number}_cohort")];

    /// <summary>In the order of the experiments.</summary>
    public string[] CohortVariants => Array.ConvertAll(Keys, remoteConfigProvider.GetStringValue);

    protected override object Default => "";

    protected override object Read(string key) => remoteConfigProvider.GetStringValue(key);
}

/// <summary>How likely the player leaves, or pays for the first time, within a week.</summary>
public sealed class ChurnFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider)
    : RemoteFeatureToggleItem("p_churn_7", "p_churn_payer_7", "p_first_conversion_7")
{
    public string PChurn7 => remoteConfigProvider.GetStringValue("p_churn_7");

    public string PChurnPayer7 => remoteConfigProvider.GetStringValue("p_churn_payer_7");

    public string PFirstConversion7 => remoteConfigProvider.GetStringValue("p_first_conversion_7");

    protected override object Default => "";

    protected override object Read(string key) => remoteConfigProvider.GetStringValue(key);
}

/// <summary>Whether the player is expected to pay within a week, by three grades of certainty.</summary>
public sealed class PredictionPayerFeatureToggleItem(IFirebaseRemoteConfigProvider remoteConfigProvider)
    : RemoteFeatureToggleItem("p_payer_7__94", "p_payer_7__96", "p_payer_7__98")
{
    public bool PPayer794 => remoteConfigProvider.GetBooleanValue("p_payer_7__94");

    public bool PPayer796 => remoteConfigProvider.GetBooleanValue("p_payer_7__96");

    public bool PPayer798 => remoteConfigProvider.GetBooleanValue("p_payer_7__98");

    protected override object Default => false;

    protected override object Read(string key) => remoteConfigProvider.GetBooleanValue(key);
}
