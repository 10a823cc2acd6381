using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Puts the completed goals of two quests, whose order changed, back to the beginning of the quest.</summary>
public sealed class FixSave520 : IFixSaveState
{
    private static readonly Dictionary<int, (int[] Goals, int Stages)> Quests = new()
    {
        [411] = ([8, 9, 10], 3),
        [277] = ([20, 21, 22], 4),
    };

    public SaveState Fix(SaveState saveState)
    {
        var (questId, quest) = saveState.QuestState.AvailableQuests.FirstOrDefault();
        if (quest is null || !Quests.TryGetValue(questId, out var check))
            return saveState;
        var completed = check.Goals[..check.Goals.Count(quest.CompletedGoals.Contains)];
        if (completed.All(quest.CompletedGoals.Contains))
            return saveState;

        foreach (var goal in check.Goals)
        {
            quest.CompletedGoals.Remove(goal);
            quest.Goals.Remove(goal);
            quest.WatchedGoalNotifications.Remove(goal);
        }
        foreach (var goal in completed)
            quest.Goals.Add(goal, check.Stages);
        quest.CompletedGoals.Add(completed);
        quest.WatchedGoalNotifications.Add(completed);
        return saveState;
    }
}
