using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class SideCharacterQuestsSave : ISideCharacterQuestsSave, ISavesPart
{
    public void SetNewGiftData(int characterId, int giftId, long startDateTicks) =>
        CurrentGiftData = new CharacterGiftData { StartDateTicks = startDateTicks, CharacterId = characterId, GiftId = giftId };

    public ICharacterGiftData? GetCurrentGiftData() => CurrentGiftData;

    public void MarkGiftAsCollected() => CurrentGiftData?.MarkAsCollected();

    public void LaunchSideCharacterQuest(int characterId, string questId)
    {
        if (!IsSideCharacterQuestLaunched(characterId))
            LaunchedSideQuestsByCharacter.Add(characterId, questId);
    }

    public string GetLaunchedSideQuestForCharacter(int characterId) =>
        LaunchedSideQuestsByCharacter.GetValueOrDefault(characterId) ?? "";

    public bool IsSideCharacterQuestLaunched(int characterId) => LaunchedSideQuestsByCharacter.ContainsKey(characterId);

    public bool IsSideCharacterQuestCompleted(string questId) => CompletedSideQuests.Contains(questId);

    public bool IsNeedShowStartDialogForQuest(string questId) => !QuestsWithCompletedStartDialog.Contains(questId);

    public void CompleteStartDialogForQuest(string questId) => QuestsWithCompletedStartDialog.AddOnce(questId);

    public void AddSideCharacterQuestToCompleted(string questId) => CompletedSideQuests.AddOnce(questId);

    public void RemoveQuestFromLaunched(int characterId) => LaunchedSideQuestsByCharacter.Remove(characterId);

    public void AddCompletedLevelForQuest(string questId) => CompletedLevelsForQuest[questId] = GetCompletedLevelsForQuest(questId) + 1;

    public int GetCompletedLevelsForQuest(string questId) => CompletedLevelsForQuest.GetValueOrDefault(questId);

    public void UnlockCharacter(int characterId) => UnlockedCharacters.AddOnce(characterId);

    public bool IsCharacterUnlocked(int characterId) => UnlockedCharacters.Contains(characterId);

    public bool WasCharacterShownInDialog(int characterId) => CharactersShownInDialog.Contains(characterId);

    public void MarkCharacterAsShownInDialog(int characterId) => CharactersShownInDialog.AddOnce(characterId);

    public IReadOnlyList<int> GetUnlockedCharacters() => UnlockedCharacters;

    public bool TryGetCharacterWithGift(long launchTimeTicks, out int characterId) =>
        CharactersWithGiftsOrder.TryGetValue(launchTimeTicks, out characterId);

    public bool TryGetNextGiftInQueue(long currentGiftStartTicks, out long nextLaunchTimeTicks, out int characterId)
    {
        nextLaunchTimeTicks = currentGiftStartTicks + TimeSpan.TicksPerDay;
        return TryGetCharacterWithGift(nextLaunchTimeTicks, out characterId);
    }

    public void SetNewCharactersGiftsOrder(IReadOnlyDictionary<long, int> queue)
    {
        CharactersWithGiftsOrder.Clear();
        foreach (var (launchTime, characterId) in queue)
            CharactersWithGiftsOrder.Add(launchTime, characterId);
    }
}
