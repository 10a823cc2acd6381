using System.Globalization;
using Orvat.Framework.Assets.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.Framework.Assets;

public static class AssetsDiContainerExtensions
{
    /// <summary>All content is installed with the game. Only where somebody has more of it is there anything else to bind.</summary>
    public static Container BindAssetsModule(this Container container, AssetsRemoteConfig? packs = null)
    {
        if (packs is not { HasPacks: true })
        {
            container.BindAll<AssetsDatabaseProvider>();
            return container;
        }
        container.Bind<AssetsDatabaseProvider>();
        container.BindAll<AssetsRemoteConfig>().ToInstance(packs);
        container.BindAll<AssetsManifestProvider>().ToInstance(new AssetsManifestProvider(packs.ManifestHash));
        // The save, which remembers where the player lives, isn't open when newer packs are looked for.
        var urls = packs.GetStorageUrls(RegionInfo.CurrentRegion.TwoLetterISORegionName);
        container.Bind<RemoteLoaderFactory>().ToInstance(
            new RemoteLoaderFactory(urls, packs.ManifestHash, new LocalAssetBundlesConfigWrapper().BuildTarget));
        container.BindAll<BundlesLoaderProvider>();
        container.Bind<AssetsRuntimeProvider>();
        container.Bind<AssetStorageChecker>();
        container.BindAll<AssetsModule>();
        container.BindAll<SceneDataLoader>();
        container.BindAll<LateBindingAtlas>();
        if (packs.DownloadProgressWindow == true)
            container.Bind<ProgressVisualizer>();
        container.BindAll<RemoteAssetsAnalytics>().NonLazy();
        container.BindPackEvents();
        return container;
    }
}
