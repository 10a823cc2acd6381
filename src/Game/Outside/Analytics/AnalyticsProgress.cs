using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>How far the player is, in the words of analytics. The save keeps it for those who read nothing else of it.</summary>
public sealed class AnalyticsProgress(
    ISaveStateProvider saveStateProvider, ILevelsChart levelsChart, IQuests quests, IQuestsDataController questsData, ISettlement settlement)
{
    private const string NARRATIVE_FINISHED_CHAPTER = "NarrativeFinished";

    public int LevelsPassed => levelsChart.MainGameStage.CurrentValue - 1;

    /// <summary>The quest that is played, and its open goals, such as "Chapter01:quest_01:goal_3_4".</summary>
    public string Chapter
    {
        get
        {
            var questIds = saveStateProvider.QuestState.GetAllAvailableQuestsIds().ToList();
            if (questIds.Count == 0)
                return questsData.IsAllPossibleAvailableQuestsCompleted ? NARRATIVE_FINISHED_CHAPTER : "";
            var name = $"{(QuestId)questIds[0]}".Replace("Ch", "Chapter").Replace("Q", ":quest_");
            return quests.GetQuestById(questIds[0]) is { } quest ? $"{name}:goal{string.Concat(quest.GetAvailableGoals().Select(goal => $"_{goal.Id}"))}" : name;
        }
    }

    public void Keep()
    {
        var save = saveStateProvider.AnalyticsSave;
        save.LevelPassed = LevelsPassed;
        save.Chapter = Chapter;
        save.SettlementLevel = settlement.CurrentSettlementLevel;
    }
}
