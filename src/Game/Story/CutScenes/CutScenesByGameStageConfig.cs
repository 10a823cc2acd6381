using Engine.Graphs;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Names a cut scene that is loaded when its time has come.</summary>
public sealed class AssetReferenceCutsceneDataStruct
{
    public AssetReference<Graph> Cutscene { get; init; } = new();

    /// <inheritdoc cref="ICutscenePlayer.NeedLeaveHud"/>
    public bool NeedLeaveHud { get; init; }

    public bool IsEmpty => Cutscene.AssetId.Length == 0;
}

/// <summary>What is shown to a player who has come so far.</summary>
public sealed class CutSceneByGameStageData
{
    /// <summary>The number of the level that is next.</summary>
    public int GameStage { get; init; }

    public AssetReferenceCutsceneDataStruct CutSceneDataReference { get; init; } = new();

    /// <summary>It comes again each time, until the player has come further.</summary>
    public bool IsRepeatable { get; init; }

    public bool NeedSkipIfAlternativeCutsceneWasShown { get; init; }

    public AssetReferenceCutsceneDataStruct AlternativeCutscene { get; init; } = new();

    public bool NeedOverrideAfterFirstShowing { get; init; }

    /// <summary>What comes instead from the second time on.</summary>
    public AssetReferenceCutsceneDataStruct OverridedCutSceneDataReference { get; init; } = new();
}

public sealed class CutScenesByGameStageConfig : DataAsset
{
    [Authored] private List<CutSceneByGameStageData> _cutSceneByGameStageDatas = [];

    /// <summary>For all stages without one of their own.</summary>
    [Authored] private CutSceneByGameStageData? _otherwise = null;

    public CutSceneByGameStageData? GetCutSceneForStage(int stage) => _cutSceneByGameStageDatas.Find(data => data.GameStage == stage) ?? _otherwise;

    /// <summary>One of its own.</summary>
    public bool IsHasCutScene(int stage) => _cutSceneByGameStageDatas.Exists(data => data.GameStage == stage);
}
