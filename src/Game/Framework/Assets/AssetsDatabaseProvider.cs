using Orvat.Framework.Scenes;
using R3;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Serves assets and scenes where all content is installed: everything is at hand at any time.</summary>
public sealed class AssetsDatabaseProvider : IAssets, ISceneDataLoader
{
    /// <summary>A scene that waits for its activation has come that far.</summary>
    private const float PreloadedProgress = 0.9f;

    private readonly ObjectLinkage _linkage = new();
    private readonly ReactiveProperty<bool> _assetAvailableFlag = new(true);
    private readonly ReactiveProperty<bool> _assetUnavailableFlag = new(false);
    private readonly Dictionary<string, SceneLoading> _preloadScenes = [];

    public T? GetAsset<T>(IAssetReference<T> reference) where T : class =>
        reference is DirectReference<T> direct ? direct.Value : GetAsset<T>(reference.AssetId);

    public T? GetAsset<T>(string assetId) where T : class
    {
        var asset = _linkage.GetAsset<T>(assetId);
        if (asset is null)
            Log.Error($"Object {assetId} not found!");
        return asset;
    }

    public bool TryGetAsset<T>(IAssetReference<T> reference, out T? asset) where T : class
    {
        if (reference is DirectReference<T> direct)
            asset = direct.Value;
        else
            asset = _linkage.Contains(reference.AssetId) ? _linkage.GetAsset<T>(reference.AssetId) : null;
        return asset is not null;
    }

    public T? GetComponentFromAsset<T>(IAssetReference<SceneObject> reference) where T : class
    {
        if (GetAsset(reference) is not { } template)
            return null;
        var component = template.GetComponent<T>();
        if (component is null)
            Log.Error($"Can't find component {typeof(T).Name} in {reference.AssetId}!");
        return component;
    }

    public Task<T?> CreateAssetLoadingProcess<T>(IAssetReference<T> reference, IProgress<float>? progress, CancellationToken cancellation) where T : class
    {
        progress?.Report(1);
        return Task.FromResult(GetAsset(reference));
    }

    public Task<bool> ShowDownloadWindowIfBundlesAreNotCached(ISceneData sceneData) => Task.FromResult(true);

    public ReadOnlyReactiveProperty<bool> GetAssetAvailableFlag(string assetId) =>
        _linkage.Contains(assetId) ? _assetAvailableFlag : _assetUnavailableFlag;

    /// <summary>Others may hold the asset as well: what nobody uses any more goes with the next change of scene.</summary>
    public void UnloadAsset<T>(T asset) where T : class
    {
    }

    public async Task<Scene> CreateSceneLoadingProcess(
        ISceneData sceneData, SceneLoadMode loadSceneMode, IProgress<float>? progress = null, CancellationToken cancellationToken = default)
    {
        if (_preloadScenes.Remove(sceneData.SceneGuid, out var loading))
            loading.MayActivate = true;
        else
            loading = BeginLoading(sceneData, loadSceneMode);
        var scene = loading.AsTask();
        while (!scene.IsCompleted)
        {
            await Wait.NextUpdate(cancellationToken);
            progress?.Report(loading.Progress);
        }
        return await scene;
    }

    /// <summary>Reads a scene ahead; the next load of it only has to bring it to life. Completes when it is read.</summary>
    public async Task<SceneLoading> PreloadSceneAsync(ISceneData sceneData, SceneLoadMode loadSceneMode, IProgress<float>? progress = null)
    {
        if (!_preloadScenes.TryGetValue(sceneData.SceneGuid, out var loading))
        {
            loading = BeginLoading(sceneData, loadSceneMode);
            loading.MayActivate = false;
            _preloadScenes[sceneData.SceneGuid] = loading;
        }
        while (loading.Progress < PreloadedProgress)
        {
            if (loading.IsDone)
            {
                // A scene that can't be read is no scene that waits.
                _preloadScenes.Remove(sceneData.SceneGuid);
                await loading;
            }
            await Wait.NextUpdate();
            progress?.Report(loading.Progress);
        }
        progress?.Report(1);
        return loading;
    }

    /// <summary>The same for those who have nothing to show meanwhile: their progress is whole at once.</summary>
    public Task PreloadScene(ISceneData sceneData, SceneLoadMode loadSceneMode, IProgress<float>? progress = null)
    {
        var preloading = PreloadSceneAsync(sceneData, loadSceneMode);
        progress?.Report(1);
        return preloading;
    }

    public async Task<bool> CreateSceneUnloadingProcess(ISceneData? sceneData) =>
        sceneData is not null && GetScenePath(sceneData) is { } path && Engine.Scenes.Find(path) is { } scene && await Engine.Scenes.Unload(scene);

    public string? GetScenePath(ISceneData sceneData) => _linkage.GetSceneId(sceneData.SceneGuid);

    private SceneLoading BeginLoading(ISceneData sceneData, SceneLoadMode mode) =>
        Engine.Scenes.Load(GetScenePath(sceneData) ?? throw new ArgumentException($"There is no scene '{sceneData.SceneGuid}'"), mode);
}
