using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Perks.Data;

namespace Orvat.HollinOfUsko.Perks.Impl;

/// <summary>All packages, in the order in which they are looked at.</summary>
public sealed class PerksResourcesProvider : DataAsset
{
    [Authored] private List<PerkData> _perks = [];
    [Authored] private AssetReference<SceneObject> _defaultRewardsWindowTemplate = new();

    public IReadOnlyList<PerkData> Perks => _perks;

    public IAssetReference<SceneObject> DefaultRewardsWindowTemplate => _defaultRewardsWindowTemplate;
}

/// <summary>A package: what has to be achieved, what is given, and how that is shown.</summary>
public sealed class PerkData
{
    [Authored] private PerkId _id = default;
    [Authored] private List<IPerkRequirementData> _requirementsData = [];
    [Authored] private List<IPerkRewardData> _rewardsData = [];
    [Authored] private AssetReference<SceneObject> _customRewardWindow = new();

    public int Id => (int)_id;

    public IReadOnlyCollection<IPerkRequirementData> RequirementsData => _requirementsData;

    public IReadOnlyList<IPerkRewardData> RewardsData => _rewardsData;

    /// <summary>None for the window of all others.</summary>
    public IAssetReference<SceneObject>? CustomRewardWindow => _customRewardWindow.AssetId.Length == 0 ? null : _customRewardWindow;

    /// <summary>Can be achieved again and again.</summary>
    [Authored]
    public bool CanBeReused { get; private set; }

    [Authored]
    public bool ShowRewardWindowWithDelay { get; private set; }

    /// <summary>In seconds.</summary>
    [Authored]
    public float RewardWindowShowDelay { get; private set; }
}
