/*
 * Decides whether a scene tied to the next level may play, and in which version, then hands it to
 * ICutScenes. TryStart in the base class makes the choice: it checks the entry, reads and updates
 * the saves under start point and stage, and loads the chosen graph. The sealed class calls it
 * from OnStart with the city entry, shows the skip button if the scene is still playing, and
 * passes UpdateHud to run at the end.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.CutScenes.Data;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Plays a cut scene that belongs to the number of the next level.</summary>
public abstract class BaseCutSceneExecutorByGameStage : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ILevelsChart _chart = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    [Inject]
    protected ICutScenes CutScenes { get; private set; } = null!;

    [Inject]
    protected CutScenesResourcesProvider CutScenesResources { get; private set; } = null!;

    /// <summary>Occasions of their own remember on their own what was shown.</summary>
    [Authored] private CutSceneStartPointId _startPointId = default;

    protected int GameStage => _chart.MainGameStage.CurrentValue;

    /// <summary>False when there is nothing to play: then nobody calls back.</summary>
    protected bool TryStart(CutSceneByGameStageData? entry, Action onComplete)
    {
        // Nothing is saved on this path, so an entry held back by its alternative keeps its first
        // showing.
        if (entry is null or { CutSceneDataReference.IsEmpty: true } || IsReplaced(entry))
            return false;
        var played = entry.CutSceneDataReference;
        // Noted before the start, so leaving midway still uses up the first showing. At stage 5, a
        // repeatable entry plays its main scene on the first call and its override, if it has one,
        // from the second on.
        if (!_cutScenesSaves.WasCutSceneForStageShown((int)_startPointId, GameStage))
            _cutScenesSaves.AddCutSceneForStageToShown((int)_startPointId, GameStage);
        else if (!entry.IsRepeatable)
            return false;
        else if (entry is { NeedOverrideAfterFirstShowing: true, OverridedCutSceneDataReference.IsEmpty: false })
            played = entry.OverridedCutSceneDataReference;
        CutScenes.StartCutscene(new CutsceneDataStruct { Cutscene = _assets.GetAsset(played.Cutscene), NeedLeaveHud = played.NeedLeaveHud }, onComplete);
        return true;
    }

    /// <summary>
    /// The saves know scenes by graph name, so the alternative is loaded to learn it. If no asset
    /// comes back, the entry is not replaced.
    /// </summary>
    private bool IsReplaced(CutSceneByGameStageData entry) =>
        entry is { NeedSkipIfAlternativeCutsceneWasShown: true, AlternativeCutscene.IsEmpty: false }
        && _assets.GetAsset(entry.AlternativeCutscene.Cutscene) is { } alternative && _cutScenesSaves.WasCutSceneShown(alternative.Name);
}

/// <summary>Does so when the player comes home.</summary>
public sealed class CutSceneExecutorByGameStage : BaseCutSceneExecutorByGameStage
{
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    protected override void OnStart()
    {
        // It may be over before its start returns.
        if (TryStart(CutScenesResources.GetCutSceneByGameStageCity(GameStage), UpdateHud) && CutScenes.IsPlaying)
            _skipCutsceneModule.ShowSkipButton();
    }

    /// <summary>
    /// Runs as the completion callback, so also at once when cut scenes are disabled.
    /// </summary>
    private void UpdateHud()
    {
        _storyPointEvents.AddStoryPointEvent(new UpdateHudVisibilityStoryPointEvent(true), true);
        _storyPointEvents.RunStoryPointEventsForcefully(false);
    }
}
