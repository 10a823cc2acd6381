using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.DailyReward.Impl;

public sealed class DailyRewardResourcesProvider : DataAsset
{
    /// <summary>By the variant that a player belongs to.</summary>
    [Authored] private Dictionary<string, DocumentReference<DailyRewardConfig>> _dailyRewardConfigs = [];
    [Authored] private AssetReference<SceneObject> _windowReference = new();

    public IEnumerable<string> Variants => _dailyRewardConfigs.Keys;

    public IAssetReference<SceneObject> WindowReference => _windowReference;

    /// <summary>Without a document that can be read nobody is given anything.</summary>
    public DailyRewardConfig GetConfig(string variant) =>
        _dailyRewardConfigs.ReadVariant(variant, nameof(DailyRewardModule)) ?? new DailyRewardConfig { EnableLevel = int.MaxValue };
}
