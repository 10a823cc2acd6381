using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.Main;
using Orvat.HollinOfUsko.Saves;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Binds what must be there before the game itself: the player's answer, and a memory of the start for those who will want to hear of it.</summary>
public sealed class PreloaderAnalyticsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<Statistics>();
        Container.BindStartEvents();
        Container.Bind<ICountryChecker>().ToMethod(services => new CountryChecker(services.Resolve<ISaveStateProvider>().AnalyticsSave));
        var hasTesters = CheatsInstaller.CanEnableCheats(Container.Resolve<ConfigProvider>().GetConfig());
        if (hasTesters)
            BindOutsideServices();
        else
            Container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
        if (Container.Resolve<Statistics>().Collector is not null)
        {
            Container.DeclareSignal<OnFaultSignal>(mayBeUnheard: true);
            Container.BindEvent<OnFaultSignal>(fault => new TechException(fault.Type, fault.Message, fault.StackTrace));
            Container.BindAll<FaultReports>();
        }
        if (hasTesters || Container.Resolve<Statistics>().Collector is not null)
        {
            Container.Bind<StartDiary>();
            Container.Bind<PreloaderAnalyticsAssistant>().NonLazy();
        }
    }

    /// <summary>A computer has no clients of theirs. Players are told of to nobody but the collector.</summary>
    private void BindOutsideServices()
    {
        Container.BindAll<EventJournal>();
        Container.BindAll<FirebaseAnalyticsService>();
        Container.BindAll<CrashReportUserMetadataSetter>();
        Container.BindAll<CrashlyticsService>();
        Container.BindAll<BatteryMonitor>();
        Container.Bind<TechnicalTagProvider>();
        Container.BindAll<TechAnalyticsPostman>();
    }
}
