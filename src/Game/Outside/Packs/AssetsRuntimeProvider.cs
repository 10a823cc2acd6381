namespace Orvat.Framework.Assets.Impl;

/// <summary>Somebody needs a pack, for as long as the id is registered.</summary>
public readonly record struct BundleLoadingProcess(Bundle Bundle, ulong Id);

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

    public void RemoveLoadingProcess(ulong processId) => _references.Remove(processId);

    /// <summary>Takes away what was there and nobody needs any more. What was there from the start on stays: lists may have it.</summary>
    public void Cleanup(IReadOnlySet<Bundle> loadedLater)
    {
        var needed = _references.Values.SelectMany(bundles.WithDependencies).ToHashSet();
        foreach (var bundle in loadedLater.Where(bundle => !needed.Contains(bundle)).ToList())
            bundle.Unload();
    }
}
