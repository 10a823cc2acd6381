using Orvat.Framework.Scenes;
using R3;

namespace Orvat.Framework.Assets.Impl;

/// <summary>
/// Hands out assets where packs may bring some: the installed ones as ever, and those of packs that are on this computer. What lies in a pack that
/// isn't here is absent; nobody waits for it unless they ask for the pack.
/// </summary>
public sealed class AssetsModule(
    AssetsDatabaseProvider installed, AssetsRuntimeProvider assetsProvider, IBundlesLoaderProvider bundles, AssetStorageChecker assetStorageChecker,
    [Inject(Optional = true)] ProgressVisualizer? progressVisualizer) : IAssets, IBundleProvider
{
    /// <summary>Seconds between two looks whether a silent server is back.</summary>
    private const int StorageTimeout = 5;

    /// <summary>Seconds that something is worth which the player asked for, such as a window. Its pack goes on coming.</summary>
    private const float Patience = 15;

    private readonly Dictionary<string, BundleLoadingProcess> _bundleLoadingProcesses = [];
    private readonly Dictionary<Bundle, ReactiveProperty<bool>> _isBundlesLoadDictionary = [];

    /// <summary>Those that came while the game was running.</summary>
    private readonly HashSet<Bundle> _loadedLater = [];

    /// <summary>How many are waiting for packs right now. What is only fetched ahead lets them pass.</summary>
    private int _waiting;

    public T? GetAsset<T>(IAssetReference<T> reference) where T : class
    {
        Find(reference);
        return installed.GetAsset(reference);
    }

    public T? GetAsset<T>(string assetId) where T : class
    {
        Find(assetId);
        return installed.GetAsset<T>(assetId);
    }

    public bool TryGetAsset<T>(IAssetReference<T> reference, out T? asset) where T : class => installed.TryGetAsset(reference, out asset);

    public T? GetComponentFromAsset<T>(IAssetReference<SceneObject> reference) where T : class
    {
        Find(reference);
        return installed.GetComponentFromAsset<T>(reference);
    }

    public Task<T?> CreateAssetLoadingProcess<T>(IAssetReference<T> reference, IProgress<float>? progress, CancellationToken cancellation) where T : class
    {
        var isHere = reference is DirectReference<T> or not { AssetId: { Length: > 0 } } || Engine.Assets.Contains(reference.AssetId) || bundles.GetBundlesLoaderByAssetId(reference.AssetId) is null;
        return isHere ? installed.CreateAssetLoadingProcess(reference, progress, cancellation) : LoadWithPack<T>(reference.AssetId, progress, cancellation);
    }

    public Task<bool> ShowDownloadWindowIfBundlesAreNotCached(ISceneData sceneData) => ShowDownloadWindowIfBundlesAreNotCached(GetBundlesBySceneData(sceneData));

    public ReadOnlyReactiveProperty<bool> GetAssetAvailableFlag(string assetId)
    {
        if (bundles.GetBundlesLoaderByAssetId(assetId) is not { } bundle)
            return installed.GetAssetAvailableFlag(assetId);
        if (_isBundlesLoadDictionary.TryGetValue(bundle, out var known))
            return known;
        var flag = new ReactiveProperty<bool>(bundle.IsLoaded);
        bundle.OnLoadComplete += _ => flag.Value = true;
        bundle.OnUnloadComplete += _ => flag.Value = false;
        return _isBundlesLoadDictionary[bundle] = flag;
    }

    public void UnloadAsset<T>(T asset) where T : class => installed.UnloadAsset(asset);

    public void UnloadAssetBundles(IEnumerable<string> names)
    {
        foreach (var name in names)
            if (_bundleLoadingProcesses.Remove(name, out var process))
                assetsProvider.RemoveLoadingProcess(process.Id);
    }

    public void UnloadAndCleanupAssetBundles(IEnumerable<string> names)
    {
        UnloadAssetBundles(names);
        assetsProvider.Cleanup(_loadedLater);
        _loadedLater.RemoveWhere(bundle => !bundle.IsLoaded);
    }

    public async Task LoadAssetBundles(IEnumerable<string> names, IProgress<float>? progress, bool isOnlyCaching, bool isDisplayErrors)
    {
        List<Bundle> wanted = [.. names.Select(Hold).OfType<Bundle>().SelectMany(bundles.WithDependencies).Distinct()];
        var missing = wanted.FindAll(bundle => !bundle.IsCached);
        if (!isOnlyCaching && missing.Count > 0)
            progressVisualizer?.Add(missing);
        using var reporting = new ProgressObserver(progress, () => wanted.Count == 0 ? 1 : wanted.Average(bundle => bundle.Progress));
        if (isOnlyCaching)
        {
            await FetchOneByOne(missing, isAhead: true, isDisplayErrors);
            return;
        }
        _waiting++;
        try
        {
            await FetchOneByOne(missing, isAhead: false, isDisplayErrors);
        }
        finally
        {
            _waiting--;
        }
        wanted.ForEach(Load);
    }

    public IEnumerable<string> SelectUncached(IEnumerable<string> names) => names.Where(name => !IsCached(name));

    public IEnumerable<PrioritizedBundle> SelectUncached(IEnumerable<PrioritizedBundle> bundles) => bundles.Where(bundle => !IsCached(bundle.Name));

    public IEnumerable<string> GetAllAssetBundles() => bundles.BundlesBank.Keys;

    public IEnumerable<string> GetBundlesBySceneData(ISceneData sceneData) => sceneData.AssetBundleRule?.Apply(GetAllAssetBundles(), isLoading: true) ?? [];

    public async Task<bool> ShowDownloadWindowIfBundlesAreNotCached(IEnumerable<string> names)
    {
        List<Bundle> missing =
            [.. names.Select(bundles.GetBundlesLoaderByBundleId).SelectMany(bundles.WithDependencies).Distinct().Where(bundle => !bundle.IsCached)];
        if (missing.Count == 0)
            return true;
        var isWindowOpen = true;
        _waiting++;
        foreach (var bundle in missing)
            Fetch(bundle, () => isWindowOpen).Forget();
        try
        {
            if (progressVisualizer is not null)
                await progressVisualizer.ShowDownloadingWindow(missing);
        }
        finally
        {
            isWindowOpen = false;
            _waiting--;
        }
        return missing.TrueForAll(bundle => bundle.IsCached);
    }

    public bool IsBundleLoaded(string name) => bundles.GetBundlesLoaderByBundleId(name).IsLoaded;

    private async Task<T?> LoadWithPack<T>(string assetId, IProgress<float>? progress, CancellationToken cancellation) where T : class
    {
        var process = assetsProvider.CreateAssetLoadingProcess<T>(assetId, isWeakReference: true);
        using var reporting = new ProgressObserver(progress, process.GetProgress);
        _waiting++;
        try
        {
            var (start, preloading) = (GameTime.Unscaled.Now, process.PreloadAsync(cancellation));
            while (!preloading.IsCompleted && GameTime.Unscaled.Now - start < Patience)
                await Wait.NextUpdate(cancellation);
            if (preloading.IsCompleted)
                await preloading;
            else
                preloading.Forget();
        }
        catch (Exception exception) when (IsFailedFetch(exception))
        {
            Log.Error($"#Packs# '{assetId}' can't be fetched: {exception.Message}");
        }
        finally
        {
            _waiting--;
        }
        foreach (var bundle in process.Bundles)
            Load(bundle);
        return process.Load();
    }

    internal static bool IsFailedFetch(Exception exception) => exception is WebTransferException or IOException or InvalidDataException or UnauthorizedAccessException
        or ContentException or UriFormatException or ArgumentException;

    private bool IsCached(string name) => bundles.WithDependencies(bundles.GetBundlesLoaderByBundleId(name)).All(bundle => bundle.IsCached);

    /// <summary>None for a name that isn't on the list.</summary>
    private Bundle? Hold(string name)
    {
        try
        {
            if (!_bundleLoadingProcesses.TryGetValue(name, out var process))
                _bundleLoadingProcesses[name] = process = assetsProvider.CreateBundleLoadingProcess(name);
            return process.Bundle;
        }
        catch (KeyNotFoundException exception)
        {
            Log.Exception(exception);
            return null;
        }
    }

    /// <summary>Each is there the sooner.</summary>
    private async Task FetchOneByOne(List<Bundle> missing, bool isAhead, bool isDisplayErrors)
    {
        foreach (var bundle in missing)
        {
            if (isAhead && _waiting > 0)
                await Wait.Until(() => _waiting == 0);
            var mayTryAgain = isDisplayErrors;
            await Fetch(bundle, () => mayTryAgain && !(mayTryAgain = false), isAhead);
        }
    }

    /// <summary>
    /// Tries again after the player has closed the window that tells of the failure, as long as somebody waits. What is fetched ahead has time until a
    /// silent server answers again.
    /// </summary>
    private async Task Fetch(Bundle bundle, Func<bool> mayTryAgain, bool isAhead = false)
    {
        while (true)
        {
            var isServerSilent = false;
            try
            {
                await bundle.Preload();
                return;
            }
            catch (Exception exception) when (IsFailedFetch(exception))
            {
                Log.Error($"#Packs# '{bundle.Name}' can't be fetched: {exception.Message}");
                isServerSilent = exception is WebTransferException { ResponseCode: 0 or >= 500 };
            }
            if (progressVisualizer is not null && mayTryAgain())
                await progressVisualizer.ShowErrorWindow(bundle.LastTransfer);
            else if (isAhead && isServerSilent)
                await assetStorageChecker.WaitConnection(StorageTimeout);
            else
                return;
        }
    }

    private void Load(Bundle bundle)
    {
        if (!bundle.IsLoaded && bundle.IsCached && bundle.Load())
            _loadedLater.Add(bundle);
    }

    private void Find(IAssetReference reference)
    {
        if (reference is not { AssetId: { Length: > 0 } id })
            return;
        Find(id);
    }

    /// <summary>Usually somebody has asked for the pack before its assets are wanted.</summary>
    private void Find(string assetId)
    {
        if (Engine.Assets.Contains(assetId) || bundles.GetBundlesLoaderByAssetId(assetId) is not { } bundle)
            return;
        if (bundle.IsCached)
            Log.Warning($"loading a local asset outside the correct flow asset id: {assetId} (bundle: {bundle.Name})");
        foreach (var part in bundles.WithDependencies(bundle))
            Load(part);
        if (!bundle.IsLoaded)
            Log.Error($"Asset bundle {bundle.Name} not loaded for asset {assetId}");
    }
}
