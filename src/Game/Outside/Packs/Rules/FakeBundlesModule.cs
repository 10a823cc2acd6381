using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Bundles.Impl;

/// <summary>For builds without bundles: nothing is ever missing.</summary>
public sealed class FakeBundlesModule : IBundlesModule
{
    public Task<bool> ShowDownloadWindowIfNextBundleNotCached(int questId) => Task.FromResult(true);

    public Task LoadBundlesByRule(IAssetBundleRule rule) => Task.CompletedTask;

    public IEnumerable<string> GetBundleNamesByRule(IAssetBundleRule rule) => [];

    public void Initialize()
    {
    }

    public bool IsValid => false;

    public void SyncByLastQuest(int questId)
    {
    }

    public void PreloadBundles()
    {
    }

    public Task LoadBundlesOnSceneAsync(IAssetBundleRule? rule, CancellationToken cancellation) => Task.CompletedTask;

    public BundleRecord[] AggregatePools(bool? isForScene = null) => [];
}
