/*
 * Reports an empty order of side quests, so that a lookup for any character finds nothing.
 */
namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>For scenes without a story: nobody has one to tell.</summary>
public sealed class SideCharactersQuestsOrderProviderStub : ISideCharactersQuestsOrderProvider
{
    public IReadOnlyDictionary<int, List<SideCharacterQuestOrderData>> SideQuestsOrderByCharacters { get; } = new Dictionary<int, List<SideCharacterQuestOrderData>>();

    public bool IsCharacterHasSideQuests(int characterId) => false;

    public bool TryGetCharacterUnlockQuestId(int characterId, out int questId)
    {
        // Zero only fills the out parameter; callers must go by the false result.
        questId = 0;
        return false;
    }
}
