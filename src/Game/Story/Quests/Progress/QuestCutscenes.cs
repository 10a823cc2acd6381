using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.StoryPoints;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Lets the story show how quests and goals begin and end.</summary>
public sealed class QuestCutscenes(IStoryPointEvents storyPointEvents, QuestsResourcesProvider resourcesProvider)
{
    public void AddStart(Quest quest, bool isRepeatable)
    {
        if (!quest.StartCutSceneData.IsEmpty)
            Add(new QuestStartCutsceneShowStoryPointEvent(quest.StartCutSceneData, isRepeatable));
    }

    /// <summary>For quests that show their start at each visit, until something is done.</summary>
    public void AddRepeatableStart(Quest quest)
    {
        if (!resourcesProvider.IsQuestWithRepeatableStartCutScene(quest.Id))
            return;
        var cutscene = quest.HasAlternativeStartCutScene ? quest.AlternativeStartCutSceneData : quest.StartCutSceneData;
        if (cutscene.IsEmpty)
        {
            Log.Error($"Quest {quest.Id} has empty CutScene!");
            return;
        }
        storyPointEvents.ExcludeEventsOfType<QuestStartCutsceneShowStoryPointEvent>();
        Add(new QuestStartCutsceneShowStoryPointEvent(cutscene, resourcesProvider.NeedWaitCompletingRepeatableStartCutScene(quest.Id)));
    }

    public void AddRepeatableGoalComplete(Quest quest, Goal goal)
    {
        if (resourcesProvider.IsQuestWithRepeatableGoalCompleteCutScenes(quest.Id))
            AddGoalComplete(goal);
    }

    /// <summary>The goal's end, and that of its quest or the beginning of the next goal.</summary>
    public void AddCompletion(Quest quest, Goal goal)
    {
        if (!quest.IsCompleted())
        {
            if (!goal.NeedCompleteSilently)
                AddGoalComplete(goal);
            AddNextGoalStart(quest, goal);
        }
        else if (!goal.IsAutoQuestGoalCompleted)
            AddQuestComplete(quest, goal);
    }

    private void AddGoalComplete(Goal goal)
    {
        if (!goal.GoalCompleteCutSceneData.IsEmpty)
            Add(new QuestGoalCompleteCutsceneShowStoryPointEvent(goal.GoalCompleteCutSceneData));
    }

    private void AddNextGoalStart(Quest quest, Goal goal)
    {
        if (quest.Goals.Skip(goal.Id + 1).FirstOrDefault(next => !next.IsCompleted) is { GoalStartCutSceneData.IsEmpty: false } next && quest.IsGoalUnlocked(next))
            Add(new QuestGoalStartCutsceneShowStoryPointEvent(next.GoalStartCutSceneData));
    }

    private void AddQuestComplete(Quest quest, Goal goal)
    {
        var cutscene = quest.CompleteCutSceneData;
        if (cutscene.IsEmpty)
            cutscene = goal.GoalCompleteCutSceneData;
        else
            Add(new LastGoalCompleteCutsceneShowStoryPointEvent(goal.GoalCompleteCutSceneData));
        if (!cutscene.IsEmpty)
            Add(new QuestCompleteCutsceneShowStoryPointEvent(cutscene));
    }

    private void Add(QuestsStoryPointEvent storyPointEvent) => storyPointEvents.AddStoryPointEvent(storyPointEvent, true);
}
