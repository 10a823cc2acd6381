using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>What content says about all cut scenes.</summary>
public sealed class CutScenesResourcesProvider : DataAsset
{
    [Authored] private bool _isTutorialBlocked = false;
    [Authored] private CutScenesByGameStageConfig? _cutScenesByGameStageCityConfig = null;
    [Authored] private AssetReference<CutScenesByGameStageConfig> _cutScenesByGameStageM3Config = new();

    /// <summary>Loaded when the first level begins. Empty where levels teach nothing.</summary>
    public IAssetReference<CutScenesByGameStageConfig> CutScenesByGameStageM3Config => _cutScenesByGameStageM3Config;

    /// <summary>A change holds for the rest of the run.</summary>
    public bool IsTutorialBlocked
    {
        get => _isTutorialBlocked;
        set => _isTutorialBlocked = value;
    }

    public CutSceneByGameStageData? GetCutSceneByGameStageCity(int stage) => _cutScenesByGameStageCityConfig?.GetCutSceneForStage(stage);
}
