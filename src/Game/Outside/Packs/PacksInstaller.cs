/*
 * Binds the services that pick packs by quests, levels and scenes, together with their two rule
 * assets. All of that depends on an IBundleProvider being bound already: the check is made once,
 * while installing, so whatever binds the provider must run earlier.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Assets;
using Orvat.Framework.Build.Impl;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.Bundles;
using Orvat.HollinOfUsko.Bundles.Impl;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds what chooses packs by the player's progress. Without packs nothing is ever missing.</summary>
public sealed class PacksInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<BundlesResourcesProvider> _rules = new();
    [Authored] private AssetReference<LiveOpsBundlesLoaderResourcesProvider> _events = new();

    public override void InstallBindings()
    {
        // Stands before the check because it is wanted with packs and without them.
        Container.BindAll<BuildDescriptionLogger>().Later();
        if (!Container.HasBinding<IBundleProvider>())
        {
            // Whoever asks for IBundlesModule still gets one, and the return keeps the real module
            // from being bound beside it.
            Container.Bind<IBundlesModule>().To<FakeBundlesModule>();
            return;
        }
        Container.BindAsset(_rules);
        Container.BindAsset(_events);
        Container.Bind<LiveOpsBundlesLoader>();
        Container.BindAll<QuestBundleAssistant>();
        Container.BindAll<M3BundleAssistant>();
        Container.BindAll<SceneBundleAssistant>();
        Container.BindAll<BundlesModule>();
        Container.BindAll<QuestsHandler>();
        Container.BindAll<MainGameStageHandler>();
        Container.BindCheatsPart<AssetsCheatsPart>();
    }
}
