using Orvat.Framework.ContainerExtension;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Completed when the quest has nothing left to do at one place of the story.</summary>
public sealed class CompleteStoryObjectGoals(
    CompleteStoryObjectGoalsData data, QuestsModule questsModule, IAbstractFactory<IQuestGiverIdProvider, IQuestGiverInfo> questGiverFactory)
    : QuestStateGoal(data.StoryPointId, CreateQuestGiver(data, questGiverFactory), questsModule)
{
    public override bool IsStoryObjectGoal => true;

    public override bool CanBeCompleted() => Quest.WereAllGoalsForStoryPointCompleted(data.StoryObjectId);

    public override void ForceComplete()
    {
        Quest.ForceCompleteGoalsForStoryPoint(data.StoryObjectId);
        base.ForceComplete();
    }
}
