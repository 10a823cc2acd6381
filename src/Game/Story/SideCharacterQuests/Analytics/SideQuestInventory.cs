using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>How far the player has come through the stories.</summary>
/// <param name="SqAvailable">Those that could be played by now, the completed ones too.</param>
public readonly record struct SideQuestInventorySnapshot(int SqAvailable, int SqCompleted);

public interface ISideQuestInventorySnapshotProvider
{
    SideQuestInventorySnapshot GetSnapshot();
}

/// <inheritdoc/>
public sealed class SideQuestInventorySnapshotProvider(
    ISaveStateProvider saveStateProvider, ISideCharactersQuestsOrderProvider orderProvider, ISideCharacterQuestsLauncher launcher) : ISideQuestInventorySnapshotProvider
{
    private ISideCharacterQuestsSave Save => saveStateProvider.SideCharacterQuestsSave;

    public SideQuestInventorySnapshot GetSnapshot()
    {
        var available = orderProvider.SideQuestsOrderByCharacters.Where(character => Save.IsCharacterUnlocked(character.Key)).SelectMany(
            character => character.Value.Select(quest => quest.SideCharacterQuestId).TakeWhile(questId => IsAvailable(character.Key, questId))).ToList();
        return new SideQuestInventorySnapshot(available.Count, available.Count(Save.IsSideCharacterQuestCompleted));
    }

    private bool IsAvailable(int characterId, string questId) => Save.IsSideCharacterQuestCompleted(questId)
        || launcher.LaunchedSideCharacterQuestsById.ContainsKey(questId) || launcher.IsSideQuestReadyToLaunch(characterId, questId);
}
