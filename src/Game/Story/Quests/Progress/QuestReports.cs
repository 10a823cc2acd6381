using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Tells how the player gets on with goals, quests and chapters, and how long each of them has taken.</summary>
public sealed class QuestReports(SignalBus signalBus, QuestPlayTimeLogger playTimeLogger, QuestsDataController questsDataController, ISaveStateProvider saveStateProvider)
{
    private int TotalGoals => saveStateProvider.UserProfileSave.CompletedGoals;

    /// <param name="isNews">Otherwise it was there before, and only its time goes on.</param>
    public void BeginGoal(Quest quest, Goal goal, bool isNews)
    {
        playTimeLogger.StartLogGoalPlayTime(goal.Id);
        if (isNews && !IsEntranceGoal(quest, goal))
            signalBus.Fire(new GoalActivateSignal(goal.GoalTitle, TotalGoals));
    }

    public void CompleteGoal(Quest quest, Goal goal)
    {
        if (!goal.IsBranchedGoal && !IsEntranceGoal(quest, goal))
            signalBus.Fire(new GoalCompleteSignal(goal.GoalTitle, TotalGoals, playTimeLogger.GetGoalPlayTime(goal.Id), goal.IsStoryObjectGoal));
        playTimeLogger.FinishLogGoalTime(goal.Id);
    }

    public void CompleteQuest(int questId)
    {
        var playTime = playTimeLogger.GetQuestPlayTime(questId);
        playTimeLogger.FinishLogQuestTime(questId);
        signalBus.Fire(new OnQuestCompleteSignal(questId, playTime, 0, questsDataController.CompletedQuests.Count));
    }

    public void CompleteChapter(int chapterNumber) => signalBus.Fire(new OnChapterCompleteSignal(chapterNumber));

    /// <summary>The first goal of a quest at a place of its own stands for the place.</summary>
    private static bool IsEntranceGoal(Quest quest, Goal goal) => goal.Id == 0 && quest.IsStoryObjectQuest();
}
