namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Completed with several other goals of the quest.</summary>
public sealed class PlayStoryObjectGoalsQuestGoal(PlayStoryObjectGoalsQuestGoalData data, QuestsModule questsModule)
    : QuestStateGoal(data.StoryPointId, null, questsModule)
{
    public override bool IsBranchedGoal => true;

    public override bool CanBeCompleted() => data.GoalsForComplete.All(Quest.IsGoalCompleted);

    public bool IsContainsGoalForComplete(int goalId) => data.GoalsForComplete.Contains(goalId);
}
