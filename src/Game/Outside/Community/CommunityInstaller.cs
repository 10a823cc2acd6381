/*
 * Registers the community's settings, module, window provider, cooldown counter, invitation sender
 * and cheats, and binds the signal of a closed page window to its analytics event, so that the
 * other classes here get each other through the container and not by creating them.
 */
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.HollinOfUsko.Community.Impl;

public sealed class CommunityInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<CommunitySettings> _settings = new();

    public override void InstallBindings()
    {
        Container.BindAsset(_settings);
        Container.Bind<ICommunityModule>().To<CommunityModule>();
        Container.Bind<ICommunityViewProvider>().To<CommunityViewProvider>();
        Container.BindAll<CommunityPromoCooldownSystem>().Later();
        Container.BindAll<CommunityPromoStoryPointEventSender>().Later();
        Container.BindEvent<OnDlgCommunitySignal>(signal => new DlgCommunity(signal.StepTime, signal.From, signal.Type, signal.Result));
        Container.BindCheatsPart<CommunityCheatsPart>();
    }
}
