using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Where several ways join, the quest waits for the last of them.</summary>
public sealed class PreviousQuestCompletedCondition(QuestTreeModel questTreeModel, ISaveStateProvider saveStateProvider) : IQuestStartCondition
{
    public void Initialize()
    {
    }

    public void Dispose()
    {
    }

    public bool IsQuestCanStart(int questId)
    {
        var questState = saveStateProvider.QuestState;
        List<int> open = [.. questState.GetAllAvailableQuestsIds().Where(questTreeModel.HasNode)];
        // The save lists only what does not follow from the open quests.
        var passed = questTreeModel.GetAllNodesBelow(open).Except(open).ToHashSet();
        return questTreeModel.GetPrevious(questId).All(previous => passed.Contains(previous) || questState.IsQuestCompleted(previous));
    }
}
