/*
 * Registers what the game needs to talk to its Nakama server: signals, configuration, the HTTP
 * adapter, the client with its layers, sign-in and tournaments. The factories run when something
 * is resolved, so they can ask for bindings that are registered further down. The configuration
 * decides in CreateAdapter whether requests go to a shared server or to the embedded one.
 */
using Nakama;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Settings.Data;

namespace Orvat.DeveVudodad.Nakama;

public static class NakamaDiContainerExtensions
{
    /// <summary>Needs the player, the persistent storage and the server's configuration. Nothing is asked before somebody signs in.</summary>
    public static Container BindNakama(this Container container, IAssetReference<NakamaResourcesProvider> resources)
    {
        // These signals are fired whether or not anybody listens, hence mayBeUnheard. A new signal
        // of the Nakama layers needs its declaration here as well.
        container.DeclareSignal<OnTechNakamaAuthStarted>(mayBeUnheard: true);
        container.DeclareSignal<OnTechNakamaAuthSuccess>(mayBeUnheard: true);
        container.DeclareSignal<OnTechNakamaAuthFailed>(mayBeUnheard: true);
        container.DeclareSignal<OnTechNakamaOperationStarted>(mayBeUnheard: true);
        container.DeclareSignal<OnTechNakamaOperationSuccess>(mayBeUnheard: true);
        container.DeclareSignal<OnTechNakamaOperationFailed>(mayBeUnheard: true);
        container.DeclareSignal<OnTechNakamaReadStorageError>(mayBeUnheard: true);
        container.DeclareSignal<Orvat.Framework.User.OnUserIdChangedSignal>(mayBeUnheard: true);

        container.Bind<NakamaResourcesProvider>().ToMethod(context => context.Resolve<IAssets>().GetAsset(resources));
        container.Bind<DeletedAccount>();
        // Applied from the inside out: the remote configuration, or a new one if there is none, is
        // combined with the player's server settings, and DeletedAccount gets the outcome last.
        container.Bind<INakamaRemoteConfig>().ToMethod(context => context.Resolve<DeletedAccount>().Apply(
            ServerAddress.Apply(
                context.Resolve<ISettings>().GetSettingsData<ServerSettings>(), context.Resolve<RemoteConfig>().NakamaRemoteConfig ?? new NakamaRemoteConfig())));
        container.Bind<IServerReach>().To<ServerReach>();
        container.Bind<INakamaSession>().To<NakamaSession>();
        container.Bind<INakamaAccount>().To<NakamaAccount>();
        container.Bind<LoginId>();
        container.Bind<KnownCode>();
        container.Bind<IHttpAdapter>().ToMethod(CreateAdapter);
        // A call passes the logger first, then the analytics, then NakamaClient, so the line is
        // logged before the time starts to run. The layers are nested by hand because all three
        // are an INakamaClient: resolving that type in here would lead back to this factory.
        container.Bind<INakamaClient>().ToMethod(context =>
            new NakamaClientLogger(new NakamaClientAnalytics(context.Resolve<SignalBus>(), context.Instantiate<NakamaClient>())));
        // Nested in the same way, with the analytics outside, so whoever resolves INakamaAuth gets
        // the wrapped one.
        container.Bind<INakamaAuth>().ToMethod(context =>
            new NakamaAuthAnalytics(context.Instantiate<NakamaAuth>(), context.Resolve<SignalBus>()));
        container.Bind<INakamaTournaments>().To<NakamaTournaments>();
        container.Bind<INakamaModule>().To<NakamaModule>();
        container.BindAll<UserSharedStateProvider>();
        container.BindAll<NakamaSignIn>();
        return container;
    }

    private static IHttpAdapter CreateAdapter(Container container)
    {
        var config = container.Resolve<INakamaRemoteConfig>();
        if (config.IsServerShared())
            return new WebServerAdapter();
        // A host that is set although the server does not count as shared is only reported. The
        // game goes on with the embedded server instead of stopping.
        if (config.Host.Length > 0)
            Log.Error($"The server {config.Scheme}://{config.Host} is not used: only https reaches another computer safely");
        return container.Instantiate<EmbeddedServerAdapter>();
    }
}
