using Orvat.Framework.Scenes;
using R3;

namespace Orvat.Framework.Assets;

/// <summary>Hands out assets by reference or id.</summary>
public interface IAssets : IModule
{
    T? GetAsset<T>(IAssetReference<T> reference) where T : class;

    T? GetAsset<T>(string assetId) where T : class;

    /// <summary>True only when the asset is at hand: nothing is loaded for it.</summary>
    bool TryGetAsset<T>(IAssetReference<T> reference, out T? asset) where T : class;

    T? GetComponentFromAsset<T>(IAssetReference<SceneObject> reference) where T : class;

    Task<T?> CreateAssetLoadingProcess<T>(IAssetReference<T> reference, IProgress<float>? progress, CancellationToken cancellation) where T : class;

    /// <summary>True when all that the scene needs is on the device afterwards.</summary>
    Task<bool> ShowDownloadWindowIfBundlesAreNotCached(ISceneData sceneData);

    ReadOnlyReactiveProperty<bool> GetAssetAvailableFlag(string assetId);

    void UnloadAsset<T>(T asset) where T : class;
}

/// <summary>What the server says about downloading content.</summary>
public interface IAssetsRemoteConfig
{
    /// <summary>In seconds.</summary>
    int RequestTimeout { get; }

    string ManifestHash { get; }
}

/// <summary>Loads and unloads a scene together with whatever it needs.</summary>
public interface ISceneDataLoader
{
    Task<Scene> CreateSceneLoadingProcess(
        ISceneData sceneData, SceneLoadMode loadSceneMode, IProgress<float>? progress = null, CancellationToken cancellationToken = default);

    /// <summary>Whether the scene was unloaded.</summary>
    Task<bool> CreateSceneUnloadingProcess(ISceneData? sceneData);

    string? GetScenePath(ISceneData sceneData);
}
