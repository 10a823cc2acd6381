using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;
using Orvat.Framework;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.DeveVudodad.QuestsStreak.Impl;

/// <summary>Marks the cards of goals whose gift can still be won.</summary>
public sealed class QuestsAggregatorQuestStreakVisualizer : FrameworkBehaviour<IQuests>, IDataConsumer<GoalCardInitializationData>
{
    [Inject] private IQuests _quests = null!;
    [Inject(Optional = true)] private QuestStreakModule? _streak = null;
    [Inject(Optional = true)] private IChampionsTournament? _championsTournament = null;

    [Authored] private SceneObject _streakImage = null!;

    public void SetData(GoalCardInitializationData data) => _streakImage.SetActive(
        _streak is { IsEnabled: true } && _championsTournament is not { IsActive: true } && HasNoFail(_streak, data.Goal), "a level was lost");

    private bool HasNoFail(QuestStreakModule streak, IGoal goal) => goal.IsStoryObjectGoal
        ? _quests.GetQuestById(goal.ParentQuestId)?.GetAvailableGoals().Any(open => CountFails(streak, open) == 0) == true
        : CountFails(streak, goal) == 0;

    private static int CountFails(QuestStreakModule streak, IGoal goal)
    {
        streak.GetReward(goal, out var fails);
        return fails;
    }
}
