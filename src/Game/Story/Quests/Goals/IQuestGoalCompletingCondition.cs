namespace Orvat.DeveVudodad.Quests;

/// <summary>Decides when a goal advances by a stage.</summary>
public interface IQuestGoalCompletingCondition
{
    bool IsStoryObjectGoal { get; }

    bool IsBranchedGoal { get; }

    int StoryPointId { get; }

    IQuestGiverInfo? QuestGiverInfo { get; }

    /// <summary>From now on it watches. Only the first call with at least one stage counts.</summary>
    void Init(int currentStage, int numberOfStages, int questId);

    /// <summary>Takes all stages that are left.</summary>
    void ForceComplete();

    void ForceIncreaseStage();

    bool CanBeCompleted();

    /// <summary>Told with the new stage.</summary>
    event Action<int>? OnGoalCompletionStageIncrease;
}
