namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>Quests that the characters give on the side, and their gifts. Ticks are in UTC.</summary>
public interface ISideCharacterQuestsSave
{
    bool IsSideCharacterQuestPlaying { get; set; }

    void SetNewGiftData(int characterId, int giftId, long startDateTicks);

    /// <summary>The saved gift itself.</summary>
    ICharacterGiftData? GetCurrentGiftData();

    void MarkGiftAsCollected();

    /// <summary>A character keeps the quest that it has.</summary>
    void LaunchSideCharacterQuest(int characterId, string questId);

    /// <summary>Empty if there is none.</summary>
    string GetLaunchedSideQuestForCharacter(int characterId);

    bool IsSideCharacterQuestLaunched(int characterId);

    bool IsSideCharacterQuestCompleted(string questId);

    bool IsNeedShowStartDialogForQuest(string questId);

    void CompleteStartDialogForQuest(string questId);

    void AddSideCharacterQuestToCompleted(string questId);

    void RemoveQuestFromLaunched(int characterId);

    void AddCompletedLevelForQuest(string questId);

    int GetCompletedLevelsForQuest(string questId);

    void UnlockCharacter(int characterId);

    bool IsCharacterUnlocked(int characterId);

    bool WasCharacterShownInDialog(int characterId);

    void MarkCharacterAsShownInDialog(int characterId);

    /// <summary>In the order of unlocking. The list follows later changes.</summary>
    IReadOnlyList<int> GetUnlockedCharacters();

    /// <summary>Whose gift starts at exactly this time.</summary>
    bool TryGetCharacterWithGift(long launchTimeTicks, out int characterId);

    /// <summary>Whose gift starts a day later. The time is given even if nobody's does.</summary>
    bool TryGetNextGiftInQueue(long currentGiftStartTicks, out long nextLaunchTimeTicks, out int characterId);

    /// <summary>Characters by the time at which their gift starts.</summary>
    void SetNewCharactersGiftsOrder(IReadOnlyDictionary<long, int> queue);

    bool WasTutorialShown { get; set; }

    long TutorialLaunchDateTicks { get; set; }
}

/// <summary>The gift of the day.</summary>
public interface ICharacterGiftData
{
    /// <summary>In UTC.</summary>
    long StartDateTicks { get; }

    int CharacterId { get; }

    int GiftId { get; }

    bool IsCollected { get; }

    void MarkAsCollected();
}
