using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Bundles;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Sees to it that the packs of a scene are there with it, as far as they can be had.</summary>
public sealed class SceneDataLoader(AssetsDatabaseProvider installed, IBundleProvider bundleProvider) : ISceneDataLoader
{
    /// <summary>Knows what the player's progress asks for; none before the game's services are there.</summary>
    public IBundlesModule? BundlesModule { get; set; }

    public async Task<Scene> CreateSceneLoadingProcess(
        ISceneData sceneData, SceneLoadMode loadSceneMode, IProgress<float>? progress = null, CancellationToken cancellationToken = default)
    {
        if (BundlesModule is null)
            await bundleProvider.LoadAssetBundles(bundleProvider.GetBundlesBySceneData(sceneData), null, isOnlyCaching: false, isDisplayErrors: false);
        else
            await BundlesModule.LoadBundlesOnSceneAsync(sceneData.AssetBundleRule, cancellationToken);
        return await installed.CreateSceneLoadingProcess(sceneData, loadSceneMode, progress, cancellationToken);
    }

    public async Task<bool> CreateSceneUnloadingProcess(ISceneData? sceneData)
    {
        if (sceneData is null)
        {
            Log.Warning("Cannot unload scene: scene data is null.");
            return false;
        }
        if (!await installed.CreateSceneUnloadingProcess(sceneData))
            return false;
        bundleProvider.UnloadAndCleanupAssetBundles(bundleProvider.GetBundlesBySceneData(sceneData));
        return true;
    }

    public string? GetScenePath(ISceneData sceneData) => installed.GetScenePath(sceneData);
}
