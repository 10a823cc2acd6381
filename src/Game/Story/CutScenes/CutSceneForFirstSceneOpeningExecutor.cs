using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Plays a cut scene when the player comes into its scene for the first time. Where another one leads them does not count.</summary>
public sealed class CutSceneForFirstSceneOpeningExecutor : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ICutScenes _cutScenesModule = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSave = null!;

    [Authored] private ISceneData _sceneData = null!;
    [Authored] private CutsceneDataStruct _cutSceneData = new();

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null || _cutScenesModule.IsPlaying || _cutScenesSave.WasCutSceneShownForFirstSceneOpening(_sceneData.SceneName))
            return;
        // Who left in the middle of it sees it once more.
        _cutScenesModule.StartCutscene(_cutSceneData, () => _cutScenesSave.AddCutSceneToShownForFirstSceneOpening(_sceneData.SceneName));
    }
}
