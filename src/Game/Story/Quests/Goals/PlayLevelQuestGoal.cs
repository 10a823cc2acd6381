using Orvat.DeveVudodad.LevelSelectors;
using Orvat.Framework.ContainerExtension;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>A stage for each level won for the goal's giver at its place of the story.</summary>
public sealed class PlayLevelQuestGoal(
    PlayLevelGoalData data, ILevelSelectors levelSelectors, IAbstractFactory<IQuestGiverIdProvider, IQuestGiverInfo> questGiverFactory)
    : GoalCondition(data.StoryPointId, CreateQuestGiver(data, questGiverFactory))
{
    public override bool CanBeCompleted() => true;

    protected override void Watch() => levelSelectors.OnGoalLevelComplete += OnLevelCompleteHandler;

    protected override void Unwatch() => levelSelectors.OnGoalLevelComplete -= OnLevelCompleteHandler;

    private void OnLevelCompleteHandler(int storyPointId, IQuestGiverInfo? giver)
    {
        if (giver is not null && storyPointId == StoryPointId && giver.QuestGiverTypeIdPair == QuestGiverInfo?.QuestGiverTypeIdPair)
            UpdateStage();
    }
}
