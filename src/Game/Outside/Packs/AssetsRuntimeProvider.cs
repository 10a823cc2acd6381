namespace Orvat.Framework.Assets.Impl;

/// <summary>Somebody needs a pack, for as long as the id is registered.</summary>
public readonly record struct BundleLoadingProcess(Bundle Bundle, ulong Id);

/// <summary>Somebody wants an asset of a pack.</summary>
/// <param name="Bundles">Those that must be there for it.</param>
/// <param name="Id">Unless the reference is weak, they are needed for as long as it is registered.</param>
public readonly record struct AssetLoadingProcess<T>(string AssetId, IReadOnlyList<Bundle> Bundles, ulong Id) where T : class
{
    public float GetProgress() => Bundles.Average(bundle => bundle.Progress);

    /// <summary>Brings the packs here. Ends with an exception when that can't be done now.</summary>
    public async Task PreloadAsync(CancellationToken cancellation = default)
    {
        foreach (var bundle in Bundles)
            await bundle.Preload(cancellation);
    }

    public async Task<T?> LoadAsync(CancellationToken cancellation = default)
    {
        await PreloadAsync(cancellation);
        return Load();
    }

    /// <summary>None if a pack isn't here: no frame waits for it.</summary>
    public T? Load()
    {
        foreach (var bundle in Bundles)
            bundle.Load();
        return Engine.Assets.Load<T>(AssetId);
    }
}

/// <summary>Remembers which packs are needed, so that the others can be let go.</summary>
public sealed class AssetsRuntimeProvider(IBundlesLoaderProvider bundles)
{
    private readonly Dictionary<ulong, Bundle> _references = [];
    private ulong _counter;

    public BundleLoadingProcess CreateBundleLoadingProcess(string bundleName)
    {
        var process = new BundleLoadingProcess(bundles.GetBundlesLoaderByBundleId(bundleName), _counter++);
        _references[process.Id] = process.Bundle;
        return process;
    }

    public AssetLoadingProcess<T> CreateAssetLoadingProcess<T>(string assetId, bool isWeakReference) where T : class
    {
        var bundle = bundles.GetBundlesLoaderByAssetId(assetId) ?? throw new KeyNotFoundException($"Asset {assetId} not found!");
        var process = new AssetLoadingProcess<T>(assetId, [.. bundles.WithDependencies(bundle)], _counter++);
        if (!isWeakReference)
            _references[process.Id] = bundle;
        return process;
    }

    public void RemoveLoadingProcess(ulong processId) => _references.Remove(processId);

    /// <summary>Takes away what was there and nobody needs any more. What was there from the start on stays: lists may have it.</summary>
    public void Cleanup(IReadOnlySet<Bundle> loadedLater)
    {
        var needed = _references.Values.SelectMany(bundles.WithDependencies).ToHashSet();
        foreach (var bundle in loadedLater.Where(bundle => !needed.Contains(bundle)).ToList())
            bundle.Unload();
    }
}
