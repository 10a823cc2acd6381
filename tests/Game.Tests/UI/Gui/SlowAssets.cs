/*
 * Stands in for the asset loader in tests that need to decide when, and in which order, loads end.
 * Each request waits in a queue under its asset id until Finish takes the oldest one and completes
 * or breaks it. Of the interface only this loading works; the other calls throw.
 */
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;
using R3;

namespace Game.Tests.Gui;

/// <summary>Has loaded an asset when the test says so.</summary>
internal sealed class SlowAssets : IAssets
{
    private readonly Dictionary<string, Queue<TaskCompletionSource<object>>> _loading = [];

    /// <summary>Ends the first load of that asset that still runs; without a template it fails.</summary>
    public void Finish(string assetId, SceneObject? template = null)
    {
        // Throws if nothing was asked for under this id or all its loads have ended.
        var load = _loading[assetId].Dequeue();
        if (template is not null)
            load.SetResult(template);
        else
            load.SetException(new IOException($"{assetId} is broken"));
    }

    /// <summary>
    /// The cancellation token is not looked at: a load whose caller gave up stays in the queue, and
    /// takes its Finish before any later request for the same id does.
    /// </summary>
    public async Task<T?> CreateAssetLoadingProcess<T>(
        IAssetReference<T> reference, IProgress<float>? progress, CancellationToken cancellation) where T : class
    {
        var load = new TaskCompletionSource<object>();
        if (!_loading.TryGetValue(reference.AssetId, out var loads))
            _loading[reference.AssetId] = loads = new Queue<TaskCompletionSource<object>>();
        loads.Enqueue(load);
        return (T)await load.Task;
    }

    public T? GetAsset<T>(IAssetReference<T> reference) where T : class => throw new NotSupportedException();

    public T? GetAsset<T>(string assetId) where T : class => throw new NotSupportedException();

    public bool TryGetAsset<T>(IAssetReference<T> reference, out T? asset) where T : class => throw new NotSupportedException();

    public T? GetComponentFromAsset<T>(IAssetReference<SceneObject> reference) where T : class => throw new NotSupportedException();

    public Task<bool> ShowDownloadWindowIfBundlesAreNotCached(ISceneData sceneData) => throw new NotSupportedException();

    public ReadOnlyReactiveProperty<bool> GetAssetAvailableFlag(string assetId) => throw new NotSupportedException();

    public void UnloadAsset<T>(T asset) where T : class => throw new NotSupportedException();
}
