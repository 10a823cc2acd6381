using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The races, by the type of their action.</summary>
public sealed class RacesResourcesProvider : DataAsset
{
    [Authored] private AssetReferenceMap<RaceResources> _races = new();

    public IAssetReference<RaceResources>? FindResources(string actionType) => _races.GetValueOrDefault(actionType);
}

/// <summary>What belongs to one race.</summary>
public class RaceResources : DataAsset
{
    [Authored] private AssetReference<SceneObject> _bannerWindow = new();
    [Authored] private AssetReference<SceneObject> _leaderboardWindow = new();
    [Authored] private AssetReference<SceneObject> _hudIcon = new();
    [Authored] private AssetReference<SceneObject> _levelStartHudIcon = new();
    [Authored] private AssetReference<SceneObject> _qualificationCompletedWindow = new();
    [Authored] private AssetReference<SceneObject> _singleRewardWindow = new();
    [Authored] private AssetReference<SceneObject> _chestRewardWindow = new();
    [Authored] private AssetReference<SceneObject> _rewardIcon = new();
    [Authored] private Dictionary<string, DocumentReference<RaceConfig>> _configs = [];

    /// <summary>Before the first level is won.</summary>
    public IAssetReference<SceneObject> BannerWindow => _bannerWindow;

    public IAssetReference<SceneObject> LeaderboardWindow => _leaderboardWindow;

    public IAssetReference<SceneObject> HudIcon => _hudIcon;

    public IAssetReference<SceneObject> LevelStartHudIcon => _levelStartHudIcon;

    public IAssetReference<SceneObject> QualificationCompletedWindow => _qualificationCompletedWindow;

    public IAssetReference<SceneObject> SingleRewardWindow => _singleRewardWindow;

    public IAssetReference<SceneObject> ChestRewardWindow => _chestRewardWindow;

    /// <summary>Stands for the points among what a level pays.</summary>
    public IAssetReference<SceneObject> RewardIcon => _rewardIcon;

    public IReadOnlyDictionary<string, DocumentReference<RaceConfig>> Configs => _configs;
}
