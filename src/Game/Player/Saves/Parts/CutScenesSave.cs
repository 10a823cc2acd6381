using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CutScenesSave : ICutScenesSavesPart
{
    public (int QuestId, int GoalId)? GoalToTell
    {
        get => UntoldGoal is { } goal ? (goal.QuestId, goal.GoalId) : null;
        set => UntoldGoal = value is { } goal ? new UntoldGoal { QuestId = goal.QuestId, GoalId = goal.GoalId } : null;
    }

    public bool WasCutSceneShownForFirstSceneOpening(string sceneName) => ScenesNamesWithShownOpeningCutscenes.Contains(sceneName);

    public void AddCutSceneToShownForFirstSceneOpening(string sceneName)
    {
        if (!ScenesNamesWithShownOpeningCutscenes.AddOnce(sceneName))
            Log.Error("Cutscene for scene's first opening has been shown already.");
    }

    public bool WasCutSceneShownForSceneWithQuest(string sceneName, int questId) =>
        QuestIdsWithShownCutscenesBySceneName.TryGetValue(sceneName, out var quests) && quests.QuestIds.Contains(questId);

    public void AddCutSceneToShownForSceneWithQuest(string sceneName, int questId) =>
        QuestIdsWithShownCutscenesBySceneName.GetAndAdd(sceneName).QuestIds.Add(questId);

    public bool WasCutSceneShownForSceneWithQuestGoal(int questId, int goalIndex) =>
        GoalIdsWithShownCutscenesBySceneName.TryGetValue(questId, out var goals) && goals.GoalIds.Contains(goalIndex);

    public void AddCutSceneToShownForSceneWithQuestGoal(int questId, int goalIndex) =>
        GoalIdsWithShownCutscenesBySceneName.GetAndAdd(questId).GoalIds.Add(goalIndex);

    public bool WasCutSceneForStageShown(int startPoint, int gameStage) =>
        GameStagesWithShownCutscenesByPlayer.TryGetValue(startPoint, out var stages)
        && stages.GameStagesWithShownCutscenes.Contains(gameStage);

    public void AddCutSceneForStageToShown(int startPoint, int gameStage)
    {
        if (!GameStagesWithShownCutscenesByPlayer.GetAndAdd(startPoint).GameStagesWithShownCutscenes.AddOnce(gameStage))
            Log.Error($"Cutscene for player {startPoint} and stage {gameStage} has been shown already.");
    }

    public bool WasCutSceneShown(string cutSceneName) => ShowedCutscenesNames.Contains(cutSceneName);

    public void AddCutSceneToShown(string cutSceneName) => ShowedCutscenesNames.AddOnce(cutSceneName);

    public void ForgetCutScene(string cutSceneName) => ShowedCutscenesNames.Remove(cutSceneName);
}
