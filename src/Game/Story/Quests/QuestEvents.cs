using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

[Event("quest_activate", Firebase = "quest_id total_quests")]
public sealed record QuestActivate(string QuestId, int TotalQuests) : EventData;

/// <param name="QuestPlayTime">In seconds.</param>
[Event("quest_complete", Firebase = "quest_id quest_play_time stars_spend total_quests")]
public sealed record QuestComplete(string QuestId, int QuestPlayTime, int TotalQuests, int StarsSpend, [FirebaseOnly, Key("quest_id")] int Number) : EventData;

[Event("af_quest", Firebase = "value", Attribution = true)]
public sealed record AfQuest(int Value) : EventData;

[Event("goal_activate", Firebase = "goal_id total_goals")]
public sealed record GoalActivate(string GoalId, int TotalGoals) : EventData;

[Event("goal_complete", Firebase = "goal_id total_goals goal_play_time")]
public sealed record GoalComplete(string GoalId, int TotalGoals, int GoalPlayTime) : EventData;

[Event("af_goal_complete", Firebase = "value", Attribution = true)]
public sealed record AfGoalComplete(int Value) : EventData;

[Event("af_chapter", Firebase = "value", Attribution = true)]
public sealed record AfChapter(int Value) : EventData;

/// <summary>Some chapters are events of their own.</summary>
[Event("af_chapter_complete", Firebase = "", Attribution = true)]
public sealed record AfChapterComplete : EventData
{
    private static readonly int[] Milestones = [1, 2, 3, 5, 7, 9, 12, 19, 26, 32, 43];

    public required int Chapter { get; init; }

    public override string EventName => $"{base.EventName}_{Chapter}";

    public static AfChapterComplete? Of(int chapter) => Milestones.Contains(chapter) ? new AfChapterComplete { Chapter = chapter } : null;
}

/// <summary>The player left the quest book, or one of its tabs for another.</summary>
[Event("dlg_quest", Firebase = "dlg_type exit step_time info!")]
public sealed record DlgQuest(int StepTime, string TapInfo, string DlgType, string Exit, string Info) : EventData;

/// <summary>A tab of the quest book by itself. Nobody tells it, for <see cref="DlgQuest"/> tells of all; collectors know its form.</summary>
[Event("dlg_quest_char")]
public sealed record DlgQuestChar(
    int StepTime, string TapInfo, [OneOf("outside", "close", "quest_quest", "quest_story", "unknown")] string Exit, string Info) : EventData;

/// <inheritdoc cref="DlgQuestChar"/>
[Event("dlg_quest_quest")]
public sealed record DlgQuestQuest(
    int StepTime, string TapInfo, [OneOf("quest", "outside", "close", "quest_story", "quest_char", "league", "unknown")] string Exit, string Info) : EventData;

/// <inheritdoc cref="DlgQuestChar"/>
[Event("dlg_quest_story")]
public sealed record DlgQuestStory(
    int StepTime, string TapInfo, [OneOf("outside", "close", "quest_quest", "quest_char", "unknown")] string Exit, string Info) : EventData;

public static class QuestEvents
{
    public static void BindQuestEvents(this Container container)
    {
        container.BindEvent<QuestActivateSignal>(signal => new QuestActivate(signal.QuestId, signal.TotalQuests));
        container.BindEvent<OnQuestCompleteSignal>(signal => new QuestComplete(
            $"{signal.QuestId}", signal.QuestPlayTime, signal.TotalQuests, signal.StarsSpend, signal.QuestId));
        container.BindEvent<OnQuestCompleteSignal>(signal => new AfQuest(signal.TotalQuests));
        container.BindEvent<GoalActivateSignal>(signal => new GoalActivate(signal.GoalId, signal.TotalGoals));
        container.BindEvent<GoalCompleteSignal>(signal => new GoalComplete(signal.GoalId, signal.TotalGoals, signal.GoalPlayTime));
        container.BindEvent<GoalCompleteSignal>(signal => signal.IsStoryObjectGoal ? null : new AfGoalComplete(signal.TotalGoals));
        container.BindEvent<OnChapterCompleteSignal>(signal => new AfChapter(signal.ChapterNumber));
        container.BindEvent<OnChapterCompleteSignal>(signal => AfChapterComplete.Of(signal.ChapterNumber));
        container.BindEvent<OnDlgQuestSignal>(signal => new DlgQuest(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.DlgType, signal.Exit, signal.Info));
    }
}
