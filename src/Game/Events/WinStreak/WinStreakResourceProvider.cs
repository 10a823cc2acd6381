/*
 * Holds the authored assets and settings of the win streak. The provider answers questions about
 * stages by passing them on to its rewards config, which finds the icons in its list of stages.
 */
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

public sealed class WinStreakResourceProvider : DataAsset
{
    [Authored] private WinStreakRewardsConfig _winStreakRewardsFirstConfig = new();
    [Authored] private AssetReference<SceneObject> _levelStartView = new();
    [Authored] private AssetReference<SceneObject> _infoWindow = new();

    /// <summary>So many levels must be won before it begins.</summary>
    public int WinStreakStartLevel { get; set; }

    /// <summary>What a player begins with, so that the lesson has something to show.</summary>
    public int FirstActivationWinStreakStage { get; set; }

    public CutsceneDataStruct Tutorial { get; set; } = new();

    public IAssetReference<SceneObject> LevelStartView => _levelStartView;

    public IAssetReference<SceneObject> InfoWindow => _infoWindow;

    public int MaxWinStreakStage => _winStreakRewardsFirstConfig.MaxWinStreakProgress;

    public IReadOnlyList<Sprite> GetActiveBonusIconsByStage(int stage) => _winStreakRewardsFirstConfig.GetActiveBonusIconsByStage(stage);
}

/// <summary>What each stage brings, in pictures.</summary>
public sealed class WinStreakRewardsConfig : DataAsset
{
    [Authored] private List<StageSettings> _stagesSettings = [];

    /// <summary>
    /// Set on its own rather than counted from the list of stages, so a further stage needs both a
    /// higher limit here and an entry there.
    /// </summary>
    public int MaxWinStreakProgress { get; set; }

    /// <summary>
    /// Searches by StageNumber, not by position, and the first match wins. With stages 1 and 3
    /// listed, asking for 2 gives an empty list, never null.
    /// </summary>
    public IReadOnlyList<Sprite> GetActiveBonusIconsByStage(int stage) => _stagesSettings.Find(settings => settings.StageNumber == stage)?.ActiveBonusIcons ?? [];

    public sealed record StageSettings
    {
        public int StageNumber { get; init; }

        public List<Sprite> ActiveBonusIcons { get; init; } = [];
    }
}
