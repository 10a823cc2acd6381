using System.Globalization;

namespace Orvat.DeveVudodad.Quests;

/// <summary>A quest has opened.</summary>
public sealed record QuestActivateSignal(string QuestId, int TotalQuests);

/// <summary>A goal can be played.</summary>
public sealed record GoalActivateSignal(string GoalId, int TotalGoals);

public sealed record GoalCompleteSignal(string GoalId, int TotalGoals, int GoalPlayTime, bool IsStoryObjectGoal);

public sealed record OnQuestCompleteSignal(int QuestId, int QuestPlayTime, int StarsSpend, int TotalQuests)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"#Signal# Quest {QuestId} complete");
}

public sealed record OnChapterCompleteSignal(int ChapterNumber);
