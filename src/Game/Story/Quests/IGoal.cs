using Orvat.DeveVudodad.Quests.Characters;

namespace Orvat.DeveVudodad.Quests;

/// <summary>A step of a quest, done by winning levels. Its texts are localization keys.</summary>
public interface IGoal
{
    int Id { get; }

    int StoryPointId { get; }

    /// <summary>How many levels it takes.</summary>
    int NumberOfStages { get; }

    bool IsCompleted { get; }

    bool IsStoryObjectGoal { get; }

    bool IsBranchedGoal { get; }

    /// <summary>The levels won for it so far.</summary>
    int CurrentStage { get; set; }

    int ParentQuestId { get; }

    IQuestGiverInfo? QuestGiverInfo { get; }

    IEmotionData? QuestGiverEmotionData { get; }

    IEmotionData? LevelCompletePanelCharacterEmotionData { get; }

    string GoalTitle { get; }

    string GoalWellDoneDescription { get; }

    string GoalStartDescription { get; }

    /// <summary>Once a goal; the callback comes at once where there is nothing to see.</summary>
    void StartCutScene(Action callback);

    void StartRepeatableCutScene();
}
