/*
 * Presents the levels of the road as a single goal whose state is computed from the config and the
 * count of passed levels. It stores no progress of its own, so the stage and completion change as
 * soon as that count does. RoadGuide offers levels for this goal, and RoadMarks draws its stages.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Characters;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>The whole road as one goal, with a stage for each level.</summary>
public sealed class RoadGoal(LevelsRoadConfig config, IGameProgressData gameProgressData) : IGoal
{
    public int Id => 0;

    public int StoryPointId => config.StoryPointId;

    public int NumberOfStages => config.Levels.Count;

    public bool IsCompleted => CurrentStage >= NumberOfStages;

    public bool IsStoryObjectGoal => false;

    public bool IsBranchedGoal => false;

    /// <summary>Follows the passed levels: nobody else may change it.</summary>
    public int CurrentStage
    {
        // Capped because the count grows on when the levels repeat: with 40 levels and 43 passed
        // the stage stays 40.
        get => Math.Min(gameProgressData.PassedLevels.CurrentValue, NumberOfStages);
        set => throw new NotSupportedException("the goal follows the passed levels");
    }

    public int ParentQuestId => 0;

    public IQuestGiverInfo? QuestGiverInfo { get; } = new RoadGiver(config);

    public IEmotionData? QuestGiverEmotionData => null;

    public IEmotionData? LevelCompletePanelCharacterEmotionData => null;

    public string GoalTitle => config.Title;

    public string GoalWellDoneDescription => config.WellDoneDescription;

    public string GoalStartDescription => config.StartDescription;

    /// <summary>
    /// There is no scene to play, so the callback runs at once and the caller can go on.
    /// </summary>
    public void StartCutScene(Action callback) => callback();

    public void StartRepeatableCutScene()
    {
    }
}
