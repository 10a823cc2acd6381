/*
 * Serves as the base of conditions that depend on their quest's other goals. While it watches,
 * each update of its own quest makes it ask CanBeCompleted, and UpdateStage follows if the answer
 * is yes.
 */
namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Looks at the other goals of its quest whenever one of them is completed.</summary>
public abstract class QuestStateGoal(int storyPointId, IQuestGiverInfo? questGiverInfo, QuestsModule questsModule)
    : GoalCondition(storyPointId, questGiverInfo)
{
    /// <summary>
    /// Looked up anew at each read, so it may only be read while the module still knows the quest.
    /// </summary>
    protected Quest Quest => questsModule.GetQuest(QuestId) ?? throw new InvalidOperationException($"Quest {QuestId} is not open");

    protected override void Watch() => questsModule.OnQuestStateUpdated += OnQuestStateUpdateHandler;

    protected override void Unwatch() => questsModule.OnQuestStateUpdated -= OnQuestStateUpdateHandler;

    private void OnQuestStateUpdateHandler(int questId)
    {
        if (questId == QuestId && CanBeCompleted())
            UpdateStage();
    }
}
