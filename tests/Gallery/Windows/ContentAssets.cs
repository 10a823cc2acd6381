using Engine;
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;
using R3;

namespace Gallery.Windows;

/// <summary>Everything in content is at hand.</summary>
public sealed class ContentAssets : IAssets
{
    private readonly ReactiveProperty<bool> _isAvailable = new(true);

    public T? GetAsset<T>(IAssetReference<T> reference) where T : class => GetAsset<T>(reference.AssetId);

    public T? GetAsset<T>(string assetId) where T : class => Assets.Load<T>(assetId);

    public bool TryGetAsset<T>(IAssetReference<T> reference, out T? asset) where T : class => Assets.TryLoad(reference.AssetId, out asset);

    public T? GetComponentFromAsset<T>(IAssetReference<SceneObject> reference) where T : class => GetAsset(reference)?.GetComponent<T>();

    public Task<T?> CreateAssetLoadingProcess<T>(IAssetReference<T> reference, IProgress<float>? progress, CancellationToken cancellation)
        where T : class => Assets.LoadAsync<T>(reference.AssetId, cancellation).AsTask();

    public Task<bool> ShowDownloadWindowIfBundlesAreNotCached(ISceneData sceneData) => Task.FromResult(true);

    public ReadOnlyReactiveProperty<bool> GetAssetAvailableFlag(string assetId) => _isAvailable;

    public void UnloadAsset<T>(T asset) where T : class
    {
    }
}
