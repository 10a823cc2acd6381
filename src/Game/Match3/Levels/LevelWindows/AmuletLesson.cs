using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows once how to take an amulet along, to players who have never done so.</summary>
public sealed class AmuletLesson : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSave = null!;
    [Inject] private CutScenesResourcesProvider _cutScenesResources = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private ILiveOpsEventsActivator _liveOpsEventsActivator = null!;

    [Authored] private CutsceneDataStruct _lesson = new();

    /// <summary>Those that have nothing of their own to teach.</summary>
    [Authored] private List<int> _levels = [];

    public void BeginIfDue()
    {
        if (_levels.Contains(_levelsChart.MainGameStage.CurrentValue) && SceneObject.RequireComponent<UskoAmuletSelectButton>().IsUntouched
            && !_cutScenesResources.IsTutorialBlocked && !_cutScenesSave.WasCutSceneShown(_lesson.Name) && !_liveOpsEventsActivator.NeedShowAnyActionWindow())
            _cutScenes.StartCutscene(_lesson);
    }
}
