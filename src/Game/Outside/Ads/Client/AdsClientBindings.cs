using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.DeveVudodad.Ads;

public static class AdsConsentDiContainerExtensions
{
    public static Container BindAdsConsent(this Container container, IApplovinRemoteConfig? config)
    {
        if (config is { IsEnabled: true })
            container.Bind<IAdsConsentService>().To<UmpAdsConsentService>();
        else
            container.Bind<IAdsConsentService>().To<NullAdsConsentService>();
        container.Bind<IConsentForms>().To<NoConsentNeeded>();
        container.Bind<IAttTrackingGate>().To<NullAttTrackingGate>();
        return container;
    }
}

public static class AdsControllerDiContainerExtensions
{
    public static Container BindAdsController(this Container container, IApplovinRemoteConfig config)
    {
        container.Bind<IApplovinRemoteConfig>().ToInstance(config);
        container.Bind<IMuteSoundOnAds>().To<MuteSoundOnAds>();
        if (config.IsEnabled)
            container.BindAll<ApplovinAdsController>().Later();
        else
            container.Bind<IAdsController>().To<FakeAdsController>();
        container.BindCheatsPart<AdsControllerCheatsPart>();
        return container;
    }
}

/// <summary>The start may have to ask before anything else begins.</summary>
public sealed class AdsConsentInstaller : SerializedAssetInstaller
{
    public override void InstallBindings() => Container.BindAdsConsent(Container.Resolve<RemoteConfig>().ApplovinAdsConfig);
}
