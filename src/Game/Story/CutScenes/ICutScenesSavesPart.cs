using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>The occasions for cut scenes that are used up. Whoever adds one asks for it first.</summary>
public interface ICutScenesSavesPart : ISavesPart
{
    bool WasCutSceneShownForFirstSceneOpening(string sceneName);

    void AddCutSceneToShownForFirstSceneOpening(string sceneName);

    bool WasCutSceneShownForSceneWithQuest(string sceneName, int questId);

    void AddCutSceneToShownForSceneWithQuest(string sceneName, int questId);

    /// <summary>The same in every scene.</summary>
    bool WasCutSceneShownForSceneWithQuestGoal(int questId, int goalIndex);

    void AddCutSceneToShownForSceneWithQuestGoal(int questId, int goalIndex);

    bool WasCutSceneForStageShown(int startPoint, int gameStage);

    void AddCutSceneForStageToShown(int startPoint, int gameStage);

    /// <summary>On whatever occasion.</summary>
    bool WasCutSceneShown(string cutSceneName);

    void AddCutSceneToShown(string cutSceneName);

    /// <summary>It counts as never shown.</summary>
    void ForgetCutScene(string cutSceneName);

    /// <summary>The completed goal whose end the player has not seen yet.</summary>
    (int QuestId, int GoalId)? GoalToTell { get; set; }
}
