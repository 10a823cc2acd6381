using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Tells analytics what was chosen for the player, as soon as it is known.</summary>
public sealed class FeatureToggleAnalytics(
    IFeatureToggle featureToggle, ISaveStateProvider saveStateProvider, SignalBus signalBus, IFirebaseRemoteConfigProvider remoteConfigProvider)
    : IFeatureToggle
{
    private bool _isInitialized;

    public bool IsInitialized => featureToggle.IsInitialized && _isInitialized;

    public async Task InitializeAsync(CancellationToken ct)
    {
        await featureToggle.InitializeAsync(ct);
        TryLogRemoteConfigChanged(saveStateProvider.AnalyticsSave);
        TryLogPredictionPayerMarkers(saveStateProvider.AnalyticsSave);
        _isInitialized = true;
    }

    public T? GetItem<T>() where T : class, IFeatureToggleItem => featureToggle.GetItem<T>();

    public string GetAnalyticsData() => featureToggle.GetAnalyticsData();

    private void TryLogRemoteConfigChanged(IAnalyticsSave save)
    {
        var values = string.Join('\n', remoteConfigProvider.GetFeatureToggleDates().Select(value => $"{value.Key}={value.Value}"));
        var hash = ConverterToHexHash.ToHexHash(TextHash.Of(values));
        save.CurrentRemoteConfigHash = hash;
        if (save.WasRemoteConfigHashInPast(hash))
            return;
        save.SaveRemoteConfigHash(hash);
        FireRemoteConfigChanged(hash, save.LastUssState);
    }

    private void FireRemoteConfigChanged(string hash, string ussState)
    {
        var skipButton = this.GetSkipButtonVariant();
        signalBus.Fire(new FirebaseRemoteConfigChangedSignal
        {
            Hash = hash,
            AbExperiment1Cohort = this.GetAbExperiment1CohortVariant(),
            AbExperiment2Cohort = this.GetAbExperiment2CohortVariant(),
            AbExperiment3Cohort = this.GetAbExperiment3CohortVariant(),
            AbExperiment4Cohort = this.GetAbExperiment4CohortVariant(),
            AbExperiment5Cohort = this.GetAbExperiment5CohortVariant(),
            AbExperiment6Cohort = this.GetAbExperiment6CohortVariant(),
            PChurn7 = this.GetPChurn7(),
            PChurnPayer7 = this.GetPChurnPayer7(),
            PFirstConversion7 = this.GetPFirstConversion7(),
            StarterPackVariant = this.GetStarterPackVariant(),
            AbSettings = $"{{'skip_button_enabled': {(skipButton == IFeatureToggleExtensions.DEFAULT ? "0" : skipButton)}}}",
            EconomyMainBalance = this.GetEconomyMainBalanceAnalyticsJson(),
            UssState = ussState,
        });
    }

    private void TryLogPredictionPayerMarkers(IAnalyticsSave save)
    {
        if (GetItem<PredictionPayerFeatureToggleItem>() is not { } prediction)
            return;
        TryLog(prediction.PPayer794, save.IsPPayer794Logged, () => save.IsPPayer794Logged = true, "p_payer_7__94");
        TryLog(prediction.PPayer796, save.IsPPayer796Logged, () => save.IsPPayer796Logged = true, "p_payer_7__96");
        TryLog(prediction.PPayer798, save.IsPPayer798Logged, () => save.IsPPayer798Logged = true, "p_payer_7__98");
    }

    private void TryLog(bool isExpected, bool wasLogged, Action markLogged, string eventName)
    {
        if (!isExpected || wasLogged)
            return;
        signalBus.Fire(new PPredictionPayerMarkerSignal(eventName));
        markLogged();
    }
}
