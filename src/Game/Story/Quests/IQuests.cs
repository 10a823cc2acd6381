using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests;

/// <summary>The quests that the player has.</summary>
public interface IQuests : IModule
{
    event Action<IQuest> OnQuestAdded;

    event Action<IQuest> OnQuestCompleted;

    IReadOnlyCollection<int> AvailableQuests { get; }

    IQuest? GetQuestById(int questId);

    IQuest? GetFirstOrDefaultAvailableQuest();
}
