using Orvat.Framework.Data;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Knows each pack of the list by its name, and by what is in it. There are none until there is a list.</summary>
public interface IBundlesLoaderProvider
{
    /// <summary>None for an asset that no pack has.</summary>
    Bundle? GetBundlesLoaderByAssetId(string assetId);

    Bundle GetBundlesLoaderByBundleId(string bundleId);

    IReadOnlyDictionary<string, Bundle> BundlesBank { get; }

    /// <summary>Names of packs that came with the game and of which the list has a newer one.</summary>
    IReadOnlyList<string> RemoteOverrideBundles { get; }

    /// <summary>The pack itself after those that it needs.</summary>
    IEnumerable<Bundle> WithDependencies(Bundle bundle);
}

/// <inheritdoc/>
public sealed class BundlesLoaderProvider(IAssetsManifestProvider manifests, RemoteLoaderFactory factory, IDiscSpaceUtils discSpace) : IBundlesLoaderProvider
{
    private readonly Dictionary<string, Bundle> _bundlesBank = [];
    private readonly Dictionary<string, Bundle> _assetsBank = [];
    private Manifest? _manifest;

    /// <summary>Told with each pack, as soon as it is known.</summary>
    public event Action<Bundle>? OnBundleAdded;

    public IReadOnlyDictionary<string, Bundle> BundlesBank
    {
        get
        {
            if (_manifest != manifests.GetManifest())
                Fill(_manifest = manifests.GetManifest());
            return _bundlesBank;
        }
    }

    public IReadOnlyList<string> RemoteOverrideBundles => [.. BundlesBank.Values.Where(bundle => bundle.IsNewerThanShipped).Select(bundle => bundle.Name)];

    public Bundle? GetBundlesLoaderByAssetId(string assetId) => BundlesBank.Count == 0 ? null : _assetsBank.GetValueOrDefault(assetId);

    public Bundle GetBundlesLoaderByBundleId(string bundleId) =>
        BundlesBank.TryGetValue(bundleId, out var bundle) ? bundle : throw new KeyNotFoundException($"Bundle {bundleId} not found!");

    public IEnumerable<Bundle> WithDependencies(Bundle bundle) => bundle.Dependency.Select(GetBundlesLoaderByBundleId).Append(bundle);

    private void Fill(Manifest manifest)
    {
        _bundlesBank.Clear();
        _assetsBank.Clear();
        var shipped = manifest.bundles.Count > 0 ? manifests.GetStreamingAssetsMeta() : null;
        foreach (var info in manifest.bundles)
        {
            var bundle = new Bundle(info, factory, discSpace, shipped?.Find(info.name));
            _bundlesBank[info.name] = bundle;
            foreach (var id in info.assets)
                _assetsBank[id] = bundle;
            OnBundleAdded?.Invoke(bundle);
        }
    }
}
