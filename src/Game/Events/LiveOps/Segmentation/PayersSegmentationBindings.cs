/*
 * Wires payer segmentation into the container. The installer hands its authored asset reference to
 * BindPayersSegmentation, which binds the cohort documents, the config picked from them, the
 * policy that moves players between cohorts, and the module, analytics and cheats around them.
 * Config and policy are both chosen by the same SegmentationPolicyIds check on the feature toggle,
 * so a change to one choice has to be made to the other.
 */
using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.LiveOps;

public sealed class PayersSegmentationInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<SegmentationConfigsProvider> _configs = new();

    public override void InstallBindings() => Container.BindPayersSegmentation(_configs);
}

public static class PayersSegmentationBindings
{
    public static void BindPayersSegmentation(this Container container, IAssetReference<SegmentationConfigsProvider> configs)
    {
        container.BindAsset(configs);
        container.Bind<PaymentSegmentationConfig>().ToMethod(services =>
        {
            var variant = services.Resolve<IFeatureToggle>().GetLiveOpsBalance();
            // Only "feature_test" gets past this check. Any other balance receives an empty
            // config, with no document looked up and no error logged.
            if (SegmentationPolicyIds.FromFeatureToggle(services.Resolve<IFeatureToggle>()) == SegmentationPolicyIds.LEGACY)
                return new PaymentSegmentationConfig();
            try
            {
                // A missing key and a document that reads as null both fall through to the error
                // below. Only a JsonException is caught; other failures reach whoever resolves the
                // config.
                if (services.Resolve<SegmentationConfigsProvider>().Configs.GetValueOrDefault(variant)?.Read() is { } config)
                    return config;
            }
            catch (JsonException exception)
            {
                Log.Exception(exception);
            }
            // All players are alike then.
            Log.Error($"#SegmentationResourcesProvider# Can't get payment segmentation config: {variant}");
            return new PaymentSegmentationConfig();
        });
        // If the calendar has no such section, an empty one stands in, whose price lookups log an
        // error and give 0.
        container.Bind<SegmentationData>().ToMethod(services => services.Resolve<LiveOpsConfig>().SegmentationData ?? new SegmentationData());
        container.Bind<IPayersSegmentationPolicy>().ToMethod(services => SegmentationPolicyIds.FromFeatureToggle(services.Resolve<IFeatureToggle>()) == SegmentationPolicyIds.CALENDAR
            ? services.Instantiate<CalendarLifetimePolicy>()
            : services.Instantiate<LegacyDowngradeLagPolicy>());
        container.Bind<CohortMigration>();
        container.BindAll<PayersSegmentation>().Later();
        // Events ask at once whom they are for.
        container.SetOrder<PayersSegmentation>(-1);
        container.BindAll<PayersSegmentationTechAnalyticsSender>().Later();
        container.BindEvent<SegmentationChangeSignal>(signal => new SegmentationChange(signal.Type, signal.OldCohort, signal.NewCohort));
        container.BindCheatsPart<PaymentSegmentationCheatsPart>();
    }
}
