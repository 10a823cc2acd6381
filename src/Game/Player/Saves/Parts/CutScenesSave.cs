using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CutScenesSave : ICutScenesSavesPart
{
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

    public IReadOnlyList<(int QuestId, int GoalId)> GetUntoldGoals() => [.. UntoldGoals.Select(goal => (goal.QuestId, goal.GoalId))];

    public void AddUntoldGoal(int questId, int goalId) => UntoldGoals.AddOnce(new UntoldGoal { QuestId = questId, GoalId = goalId });

    public void RemoveUntoldGoal(int questId, int goalId) => UntoldGoals.Remove(new UntoldGoal { QuestId = questId, GoalId = goalId });
}
