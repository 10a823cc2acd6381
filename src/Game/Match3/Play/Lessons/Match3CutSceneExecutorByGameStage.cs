using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.CutScenes.Data;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Plays the lesson of the player's level, once.</summary>
public sealed class Match3CutSceneExecutorByGameStage : FrameworkBehaviour<ICutScenes>
{
    [Inject] private CutScenesModule _cutScenes = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;
    [Inject] private ILevelsChart _chart = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private TutorialModule _tutorialModule = null!;

    [Authored] private CutScenesByGameStageConfig _cutScenesByGameStage = null!;

    /// <param name="onComplete">Called once, also when there is nothing to teach.</param>
    public void StartTutorial(Action onComplete)
    {
        if (NeedSkipGameStageTutorial())
        {
            onComplete();
            return;
        }
        _cutScenes.SkipCurrentCutscene();
        if (_cutScenesByGameStage.GetCutSceneForStage(_chart.MainGameStage.CurrentValue) is { } lesson && FindCutScene(lesson) is { } graph)
            _cutScenes.StartCutscene(new CutsceneDataStruct { Cutscene = graph, NeedLeaveHud = true }, () =>
            {
                LetGo();
                onComplete();
            });
        else
            onComplete();
    }

    private bool NeedSkipGameStageTutorial() =>
        _cutScenes.IsTutorialBlocked || _saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestPlaying || _championsTournament.IsActive;

    /// <summary>What is to be shown this time, if anything. A first time counts from now on.</summary>
    private Graph? FindCutScene(CutSceneByGameStageData lesson)
    {
        const int startPoint = (int)CutSceneStartPointId.Match3;
        if (lesson.AlternativeCutscene is { } alternative && _cutScenesSaves.WasCutSceneShown(alternative.Name))
            return null;
        if (_cutScenesSaves.WasCutSceneForStageShown(startPoint, lesson.GameStage))
            return lesson.IsRepeatable ? lesson.OverridedCutScene ?? lesson.CutScene : null;
        _cutScenesSaves.AddCutSceneForStageToShown(startPoint, lesson.GameStage);
        return lesson.CutScene;
    }

    /// <summary>However the lesson ended, the player can play.</summary>
    private void LetGo()
    {
        _tutorialModule.ClearScreen();
        if (_sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { } rule)
            return;
        rule.SelectiveFieldBlockers.RemoveAllSwapBlockerExceptions();
        rule.SelectiveFieldBlockers.RemoveAllTapBlockers();
        rule.SelectiveFieldBlockers.RemoveAllDoubleTapBlockers();
        rule.IsInputForceFullyBlocked = rule.IsFinalBlastDetained = false;
    }
}

/// <summary>What is played in which of the player's levels.</summary>
public sealed class CutScenesByGameStageConfig : DataAsset
{
    [Authored] private CutSceneByGameStageData[] _cutSceneByGameStageDatas = [];

    public CutSceneByGameStageData? GetCutSceneForStage(int stage) => Array.Find(_cutSceneByGameStageDatas, data => data.GameStage == stage);
}

public sealed record CutSceneByGameStageData
{
    public int GameStage { get; init; }

    public Graph? CutScene { get; init; }

    /// <summary>Whether it comes again each time that the level is played.</summary>
    public bool IsRepeatable { get; init; }

    /// <summary>Who has seen this one needs no other.</summary>
    public Graph? AlternativeCutscene { get; init; }

    /// <summary>What comes in its place from the second time on.</summary>
    public Graph? OverridedCutScene { get; init; }
}

/// <summary>Teaches what the level has to teach.</summary>
public sealed class StartTutorialActionTask : FrameworkActionTask<ICutScenes>
{
    public TaskParameter<Match3CutSceneExecutorByGameStage> BBExecutor { get; set; } = new();

    protected override void OnExecute()
    {
        if (BBExecutor.Get(Blackboard) is { } executor)
            executor.StartTutorial(() => EndAction());
        else
            EndAction();
    }
}
