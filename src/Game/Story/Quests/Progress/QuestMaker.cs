using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Makes quests as the content describes them.</summary>
public sealed class QuestMaker(QuestsResourcesProvider resources, IAssets assets, IInstantiator instantiator, QuestsDataController progress)
{
    public Quest? TryCreate(int questId)
    {
        try
        {
            var viewData = (resources.GetQuestDataById(questId) is { } reference ? assets.GetAsset(reference) : null)
                ?? throw new KeyNotFoundException($"Quest data for quest with id {questId} is null;");
            var quest = instantiator.Instantiate<Quest>(questId, viewData);
            quest.InitializeQuestGoals();
            return quest;
        }
        catch (Exception exception)
        {
            // The player can go on with the others.
            Log.Exception(new InvalidDataException($"Quest with id {questId} is null!", exception));
            return null;
        }
    }

    /// <summary>Brings a new quest to where the player has left it.</summary>
    public void ReadProgress(Quest quest)
    {
        foreach (var goal in quest.Goals)
            goal.CurrentStage = progress.GetProgressForQuestGoal(quest.Id, goal.Id, goal.NumberOfStages);
    }
}
