using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saves;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Binds what tells others how the game is played. Nothing of it is made while nobody is there to be told.</summary>
public sealed class AnalyticsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<AnalyticsProgress>();
        Container.BindSignal<BeforeSaveStateSignal, AnalyticsProgress>((progress, _) => progress.Keep());
        Container.Bind<IPlayerStanding>().To<PlayerStanding>();
        Container.Bind<SessionIdProvider>();
        Container.BindAll<GameTimeChecker>();
        Container.BindAll<SceneLoadingTimeLogger>();
        Container.Bind<ICountryChecker>().ToMethod(services => new CountryChecker(services.Resolve<ISaveStateProvider>().AnalyticsSave));
        Container.Bind<CommonDataProvider>();
        Container.BindSessionEvents();
        BindTestersPage();
        if (Container.Resolve<Statistics>().Collector is not null)
        {
            Container.BindAll<CollectorLink>();
            Container.BindAll<OpenApiAnalyticsAssistant>();
        }
        if (!Container.HasBinding<IAnalyticsAssistant>())
            return;
        Container.BindAll<AnalyticsAssistant>().NonLazy();
        // By then all services are there.
        Container.SetOrder<AnalyticsAssistant>(1);
    }

    private void BindTestersPage()
    {
        if (!Container.HasBinding<CheatsModule>())
            return;
        Container.BindAll<EventJournal>();
        Container.BindCheatsPart<EventsCheatsPart>();
    }
}
