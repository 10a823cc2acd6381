using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <inheritdoc/>
/// <remarks>Read from the main story.</remarks>
public sealed class SideCharactersQuestsOrderProvider(QuestsDataProvider questsDataProvider) : ISideCharactersQuestsOrderProvider, IInitializable
{
    private readonly Dictionary<int, int> _characterUnlockQuestIds = [];
    private readonly Dictionary<int, List<SideCharacterQuestOrderData>> _sideQuestsOrderByCharacters = [];

    public IReadOnlyDictionary<int, List<SideCharacterQuestOrderData>> SideQuestsOrderByCharacters => _sideQuestsOrderByCharacters;

    public void Initialize()
    {
        foreach (var quest in questsDataProvider.QuestDataList)
            foreach (var trigger in quest?.GetAllQuestTriggers() ?? [])
                if (trigger is UnlockCharacterTrigger character)
                    AddCharacter(character.TransmittedId, quest!.QuestId);
                else if (trigger is UnlockSideCharacterQuestTrigger sideQuest)
                    AddQuest(sideQuest.CharacterId, sideQuest.QuestId, quest!.QuestId);
    }

    public bool IsCharacterHasSideQuests(int characterId) => _sideQuestsOrderByCharacters.GetValueOrDefault(characterId) is { Count: > 0 };

    public bool TryGetCharacterUnlockQuestId(int characterId, out int questId) => _characterUnlockQuestIds.TryGetValue(characterId, out questId);

    private static void Complain(string what) => Log.Exception(new InvalidDataException($"#{nameof(SideCharactersQuestsOrderProvider)}# {what}"));

    private void AddCharacter(int characterId, int triggerQuestId)
    {
        if (_sideQuestsOrderByCharacters.TryAdd(characterId, []))
            _characterUnlockQuestIds[characterId] = triggerQuestId;
        else
            Complain($"Character {characterId} already in order!");
    }

    private void AddQuest(int characterId, string questId, int triggerQuestId)
    {
        if (!_sideQuestsOrderByCharacters.TryGetValue(characterId, out var order))
            Complain($"Try add quest {questId} for not active character {characterId}!");
        else if (order.Exists(other => other.SideCharacterQuestId == questId))
            Complain($"Character side quest {questId} already in order!");
        else
            order.Add(new SideCharacterQuestOrderData(questId, triggerQuestId));
    }
}

/// <inheritdoc/>
public sealed class SideCharacterQuestsUnlockCondition(IAssets assets, ILevelsChart levelsChart, SideCharacterQuestsResourcesProvider resources)
    : ISideCharacterQuestsUnlockCondition
{
    public bool IsSideQuestsUnlocked() => levelsChart.MainGameStage.CurrentValue > assets.GetAsset(resources.ConfigAssetReference)!.TriggerLevel;
}
