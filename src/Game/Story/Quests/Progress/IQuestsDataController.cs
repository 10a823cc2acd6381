namespace Orvat.DeveVudodad.Quests;

/// <summary>Knows which quests the player has, had and will have.</summary>
public interface IQuestsDataController
{
    event Action<int>? OnQuestCompleted;

    /// <summary>Told with the quest and the goal.</summary>
    event Action<int, int>? OnIncreaseGoalProgress;

    /// <summary>In the order in which they are played.</summary>
    IReadOnlyCollection<int> CompletedQuests { get; }

    /// <summary>The one being played first.</summary>
    IReadOnlyCollection<int> AvailableQuests { get; }

    IReadOnlyCollection<int> FirstQuests { get; }

    /// <summary>The player has done all that there is for now.</summary>
    bool IsAllPossibleAvailableQuestsCompleted { get; }

    /// <summary>The available ones and all after them.</summary>
    List<int> GetAllUncompletedQuests();

    /// <summary>Opens what follows the quest completed last, if it may begin by now.</summary>
    bool TryAddNewAvailableQuest();

    bool HasQuestAfterLastCompleted(out int questId);
}
