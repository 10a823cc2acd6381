using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Loader;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>
/// Fetches packs that are newer than what came with the game, such as a level or a text that was mended since, and begins anew with them. Whatever doesn't
/// come soon goes on coming behind the game, and is there at the next start.
/// </summary>
public sealed class CachingHotfixBundles : LoaderProcess
{
    /// <summary>The list of packs is only waited for when the configuration names another than last time.</summary>
    private const float SecondsForList = 1;
    private const float LongestSilence = 2;
    private const float LongestWait = 20;

    [Authored, LocalizationKey] private string _defaultLabelKey = "";
    [Authored, LocalizationKey] private string _labelKey = "";

    [Inject(Optional = true)] private IBundleProvider? _bundleProvider = null;
    [Inject(Optional = true)] private IBundlesLoaderProvider? _bundlesLoaderProvider = null;
    [Inject(Optional = true)] private AssetsManifestProvider? _manifests = null;
    [Inject(Optional = true)] private AssetsRemoteConfig? _config = null;

    private ILocalization _localization = null!;
    private string _label = "";

    public override string NameAnalytics => "CachingHotfixBundles";

    public override string Label => _label;

    public override bool IsSeparatelyProgress => true;

    [Inject]
    public void Init(ILocalization localization)
    {
        _localization = localization;
        _label = localization.GetText(_defaultLabelKey);
    }

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (_bundleProvider is null || _bundlesLoaderProvider is null || _manifests is null)
            return null;
        var start = GameTime.Unscaled.Now;
        if (!_manifests.Updating.IsCompleted)
            await Wait.Until(() => _manifests.Updating.IsCompleted || GameTime.Unscaled.Now - start > SecondsForList, ct);
        if (!_manifests.IsCached)
            return null;
        List<Bundle> newer = [.. _bundlesLoaderProvider.RemoteOverrideBundles.Select(_bundlesLoaderProvider.GetBundlesLoaderByBundleId)];
        if (newer.FindAll(bundle => !bundle.IsCached) is { Count: > 0 } missing)
            await Fetch(missing, progress, ct);
        if (!InstalledPacks.ReplaceShipped(newer))
            return null;
        // Whoever named the packs may have done so for one start only.
        RemoteConfigProvider.StaticRemoteConfigOverride = new RemoteConfig { AssetsRemoteConfig = _config };
        throw new LoadingProcessRestartException("Newer packs are here");
    }

    private async Task Fetch(List<Bundle> missing, IProgress<float> progress, CancellationToken ct)
    {
        foreach (var bundle in missing)
            Log.Info($"#CachingHotfixBundles#Bundle {bundle.Name} will be override by hotfix");
        _label = _localization.GetText(_labelKey);
        var loading = _bundleProvider!.LoadAssetBundles(missing.Select(bundle => bundle.Name), null, isOnlyCaching: true, isDisplayErrors: false);
        loading.Forget();
        var (start, latest, last) = (GameTime.Unscaled.Now, GameTime.Unscaled.Now, 0f);
        while (!loading.IsCompleted && !missing.Exists(bundle => bundle.LastTransfer?.Error is not null)
            && GameTime.Unscaled.Now - latest < LongestSilence && GameTime.Unscaled.Now - start < LongestWait)
        {
            await Wait.NextUpdate(ct);
            var reached = missing.Average(bundle => bundle.Progress);
            if (reached > last)
                (last, latest) = (reached, GameTime.Unscaled.Now);
            progress.Report(reached);
        }
    }
}
