/*
 * Registers the services that gather data about play and, where somebody receives events, the hub
 * that passes them on. InstallBindings first binds what is there in either case, then two groups
 * that depend on the build: the testers' page, which needs an event journal, and the collector's
 * receiver, which needs a configured collector. The hub and the class that starts it come last.
 */
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Cheats;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Binds what tells others how the game is played. Nothing of it is made while nobody is there to be told.</summary>
public sealed class AnalyticsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<AnalyticsProgress>();
        // Writes level, chapter and settlement level into the save when the signal fires, so that
        // the stored values keep up with play.
        Container.BindSignal<BeforeSaveStateSignal, AnalyticsProgress>((progress, _) => progress.Keep());
        Container.Bind<IPlayerStanding>().To<PlayerStanding>();
        Container.Bind<SessionIdProvider>();
        Container.BindAll<GameTimeChecker>();
        Container.BindAll<SceneLoadingTimeLogger>();
        Container.DeclareSignal<OnSceneEnteredSignal>(mayBeUnheard: true);
        Container.DeclareSignal<OnStartSceneLeaveSignal>(mayBeUnheard: true);
        Container.BindAll<SceneTechAnalyticsLogger>();
        Container.Bind<CommonDataProvider>();
        Container.BindSessionEvents();
        BindTestersPage();
        Container.BindAll<CollectorLink>();
        // Asks whether a collector is configured, not whether the player allows it: that answer
        // can change during play, long after the bindings are made.
        if (Container.Resolve<Statistics>().Collector is not null)
            Container.BindAll<OpenApiAnalyticsAssistant>();
        // Must stay below whatever may bind a receiver, or the hub would be left out although
        // somebody listens.
        if (!Container.HasBinding<IAnalyticsAssistant>())
            return;
        // Made at once because its constructor subscribes to the event sources, and what they
        // report before that is lost to it.
        Container.Bind<AnalyticsAssistant>().NonLazy();
        Container.BindAll<AnalyticsBeginning>();
    }

    private void BindTestersPage()
    {
        if (!Container.HasBinding<EventJournal>())
            return;
        Container.BindCheatsPart<EventsCheatsPart>();
        Container.Bind<IAnalyticsAssistant>().To<FirebaseAnalyticsAssistant>();
        Container.Bind<IAnalyticsAssistant>().To<FirebasePreloaderAnalyticsAssistant>();
        Container.BindAll<AppsFlyerAnalyticsAssistant>();
        Container.BindCheatsPart<AnalyticsCheatsPart>();
        Container.BindAll<TechReports>().NonLazy();
        Container.BindAll<TechAnalyticsAssistant>().Later();
        Container.BindAll<PlayerPropertiesUpdater>();
        if (Device.IsDebugBuild)
            BindDebugAnalyticsLogger();
    }

    private void BindDebugAnalyticsLogger()
    {
        Container.BindAll<DebugAnalyticsLogger>();
        Container.BindSignal<OnLevelFinishedSignal, DebugAnalyticsLogger>((logger, signal) => logger.OnLevelFinish(signal));
        Container.BindSignal<OnSceneLeavedSignal, DebugAnalyticsLogger>((logger, signal) => logger.OnSceneLeaved(signal));
        Container.BindSignal<OnSceneLoadedSignal, DebugAnalyticsLogger>((logger, signal) => logger.OnSceneLoaded(signal));
    }
}
