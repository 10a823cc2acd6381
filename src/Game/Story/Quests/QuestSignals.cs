using System.Globalization;
using Orvat.Framework.Analytics;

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

/// <summary>The player leaves the quest book, or one of its tabs for another.</summary>
/// <param name="DlgType">The tab.</param>
/// <param name="Exit">How.</param>
/// <param name="Visit">Since the last of these signals.</param>
/// <param name="Info">The completed chapters that were looked at.</param>
public sealed record OnDlgQuestSignal(string DlgType, string Exit, WindowVisit Visit, string Info);
