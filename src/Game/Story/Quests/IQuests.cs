using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests;

/// <summary>The quests that the player has.</summary>
public interface IQuests : IModule
{
    event Action<IQuest> OnQuestAdded;

    event Action<IQuest> OnQuestCompleted;

    /// <summary>A goal was completed without a level: its quest, its id, the stage it had before, and whether a tester did it.</summary>
    event Action<IQuest, int, int, bool>? OnQuestGoalAutoCompleted;

    IReadOnlyCollection<int> AvailableQuests { get; }

    IQuest? GetQuestById(int questId);

    IQuest? GetFirstOrDefaultAvailableQuest();
}
