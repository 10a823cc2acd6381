/*
 * Gathers the names of packs worth having and has the missing ones downloaded without joining
 * their content to the running game. Run first waits for the list of packs and then for the second
 * wave, since the names it collects depend on both. Free packs, pooled ones and those for an
 * active tournament form one set, from which idle live-ops packs are taken out before the
 * download.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Loader;
using Orvat.HollinOfUsko.Bundles;
using Orvat.HollinOfUsko.Bundles.Impl;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Fetches packs behind the running game. The next start has what they bring.</summary>
public sealed class DownloadRemoteBundles : LoaderProcess
{
    [Inject] private IBundlesModule _bundlesModule = null!;
    /// <summary>
    /// Lazy, so that its value is first asked for after the wait in Run, when the services behind
    /// it are there.
    /// </summary>
    [Inject] private Lazy<IChampionsTournament> _championsTournament = null!;
    [Inject] private SecondWave _secondWave = null!;
    [Inject(Optional = true)] private IBundleProvider? _bundleProvider = null;
    [Inject(Optional = true)] private LiveOpsBundlesLoader? _liveOpsBundlesLoader = null;
    [Inject(Optional = true)] private SceneDataLoader? _sceneDataLoader = null;
    [Inject(Optional = true)] private AssetsManifestProvider? _manifests = null;

    /// <summary>What the league's levels need.</summary>
    [Authored] private SimpleRule _tournamentLevelsBundleRule = new();

    public override string NameAnalytics => "DownloadRemoteBundles";

    public override string Label => "";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (!_bundlesModule.IsValid || _bundleProvider is null || _bundlesModule is not BundlesModule module)
            return null;
        module.Initialize();
        _sceneDataLoader!.BundlesModule = module;
        await _manifests!.Updating;
        // Whether the league goes on is known once the game's services are there, and they don't hurry for this.
        await Wait.Until(() => _secondWave.IsOver, ct);
        module.PreloadBundles();
        // Copied at once into a list; pooled names that the provider doesn't list drop out here.
        IEnumerable<string> pool = [.. module.FreeBundles, .. module.AggregatePools().Select(record => record.BundleName).Intersect(_bundleProvider.GetAllAssetBundles())];
        if (_championsTournament.Value.IsActive)
            pool = pool.Union(module.GetBundleNamesByRule(_tournamentLevelsBundleRule));
        // Except also drops repeats, so a pack that is both free and pooled is asked for once.
        pool = pool.Except(_liveOpsBundlesLoader!.GetIdleBundles());
        await _bundleProvider.LoadAssetBundles([.. _bundleProvider.SelectUncached(pool)], progress, isOnlyCaching: true, isDisplayErrors: false);
        return null;
    }
}
