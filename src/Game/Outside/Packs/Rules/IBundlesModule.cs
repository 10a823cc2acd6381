using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Bundles;

/// <summary>Decides which bundles the player needs as quests and levels go on.</summary>
public interface IBundlesModule
{
    /// <summary>True when what completing the quest brings is on the device afterwards.</summary>
    Task<bool> ShowDownloadWindowIfNextBundleNotCached(int questId);

    Task LoadBundlesByRule(IAssetBundleRule rule);

    IEnumerable<string> GetBundleNamesByRule(IAssetBundleRule rule);

    void Initialize();

    bool IsValid { get; }

    void SyncByLastQuest(int questId);

    void PreloadBundles();

    Task LoadBundlesOnSceneAsync(IAssetBundleRule? rule, CancellationToken cancellation);

    BundleRecord[] AggregatePools(bool? isForScene = null);
}
