using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Teaches at the beginning of a level what is new there.</summary>
public sealed class Match3CutSceneExecutorByGameStage : BaseCutSceneExecutorByGameStage
{
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private IAssets _assets = null!;

    /// <summary>The callback comes always, at once where there is nothing to teach.</summary>
    public void StartTutorial(Action onComplete)
    {
        if (NeedSkipGameStageTutorial() || CutScenesResources.CutScenesByGameStageM3Config.AssetId.Length == 0)
        {
            onComplete();
            return;
        }
        var lesson = _assets.GetAsset(CutScenesResources.CutScenesByGameStageM3Config)?.GetCutSceneForStage(GameStage);
        CutScenes.SkipCurrentCutscene();
        if (!TryStart(lesson, onComplete))
            onComplete();
    }

    /// <summary>Levels of other series have the numbers of theirs.</summary>
    private bool NeedSkipGameStageTutorial() => _saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestPlaying || _championsTournament.IsActive;
}
