using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

public sealed class PushNotificationsInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<PushNotificationsResourcesProvider> _resources = new();

    public override void InstallBindings()
    {
        Container.BindAsset(_resources);
        Container.Bind<IPushNotificationsConfig>().ToMethod(services =>
            services.Resolve<RemoteConfig>().PushNotificationsConfig ?? new RemoteConfigs.PushNotificationsConfig());
        Container.Bind<IPushNotificationsCategoriesConfig>().To<PushNotificationsCategoriesConfig>();
        Container.Bind<PushNotificationsDefinitionProvider>();
        Container.Bind<IPushNotificationsScheduler>().To<PushNotificationsScheduler>();
        Container.Bind<INotificationsProvider>().To<TestNotificationsProvider>();
        Container.Bind<INotificationsProvider>().To<LivesRestoredProvider>();
        Container.Bind<INotificationsProvider>().To<LoseStreakExitProvider>();
        Container.Bind<INotificationsProvider>().To<PlayerAbsentProvider>();
        Container.Bind<INotificationsProvider>().To<SideCharacterQuestsProvider>();
        Container.Bind<INotificationsProvider>().To<TournamentEndingProvider>();
        Container.Bind<INotificationsProvider>().To<LavaQuestNotificationsProvider>();
        Container.BindAll<PushNotificationsController>().Later();
        Container.BindAll<LoseStreakExitTracker>().Later();
        Container.BindSignal<OnPushNotificationOpenedSignal>(signal => Log.Info($"#OnPushNotificationOpened# {signal.Id}"));
        BindQuestion();
        Container.BindCheatsPart<PushNotificationsCheatsPart>();
    }

    private void BindQuestion()
    {
        Container.Bind<PushNotificationsPermissionSettings>().ToMethod(services =>
            services.Resolve<IAssets>().GetAsset(services.Resolve<PushNotificationsResourcesProvider>().PermissionSettings)!);
        Container.BindAll<PushNotificationsPermissionEligibility>().Later();
        Container.BindAll<PushNotificationsPermissionFlow>().Later();
        Container.BindAll<PushNotificationsStoryPointEventSender>().Later();
    }
}
