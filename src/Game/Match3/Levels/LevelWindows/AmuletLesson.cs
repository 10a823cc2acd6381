using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows once, when the amulet beside it is new, how to take one along.</summary>
public sealed class AmuletLesson : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSave = null!;
    [Inject] private CutScenesResourcesProvider _cutScenesResources = null!;

    [Authored] private CutsceneDataStruct _lesson = new();

    public void BeginIfDue()
    {
        if (SceneObject.RequireComponent<UskoAmuletSelectButton>().IsOffered && !_cutScenesResources.IsTutorialBlocked && !_cutScenesSave.WasCutSceneShown(_lesson.Name))
            _cutScenes.StartCutscene(_lesson);
    }
}
