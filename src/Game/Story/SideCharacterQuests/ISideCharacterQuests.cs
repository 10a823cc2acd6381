using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>For testers.</summary>
public interface ISideCharacterQuestsLauncherCheats : ISideCharacterQuestsLauncher
{
    void LaunchSideCharacterQuest(int characterId, string questId);

    void UnlockCharacter(int characterId);
}

/// <summary>Knows who has which stories, in the order in which the main story lets them begin.</summary>
public interface ISideCharactersQuestsOrderProvider
{
    /// <summary>By character.</summary>
    IReadOnlyDictionary<int, List<SideCharacterQuestOrderData>> SideQuestsOrderByCharacters { get; }

    bool IsCharacterHasSideQuests(int characterId);

    /// <summary>The quest of the main story after which the character is there.</summary>
    bool TryGetCharacterUnlockQuestId(int characterId, out int questId);
}

public interface ISideCharacterQuestsUnlockCondition
{
    bool IsSideQuestsUnlocked();
}

/// <summary>Gives what the end of a story brings.</summary>
public interface ISideCharacterQuestsRewardsGiver
{
    IReadOnlyList<TokenAmountById>? GetRewardsByQuestId(string questId);

    /// <summary>Called by the window that shows what was given since the last time.</summary>
    void HoldOutLastTransactions();

    /// <summary>Lets the counters follow it.</summary>
    /// <param name="flight">Where it flies from, if anybody sees it.</param>
    void CarryOutLastTransactions(IDataProvider? flight = null);
}

/// <summary>Knows who has news.</summary>
public interface ISideCharacterQuestsNotificationsModule
{
    event Action<int>? OnCharacterShownInDialog;

    /// <summary>The player hasn't looked at them yet.</summary>
    bool IsNewCharacter(int characterId);

    bool IsCharacterWithActiveSideQuest(int characterId);

    bool NeedShowNotification();

    void MarkCharacterAsShownInDialog(int characterId);
}

/// <summary>The lesson about the stories.</summary>
public interface ISideCharacterTutorial
{
    /// <summary>Told with the step's number. Windows that are open report it as theirs.</summary>
    event Action<int>? OnTutorialStepComplete;

    bool IsTutorialInProcess { get; }

    void InvokeTutorialStepComplete(int stepNumber);
}

/// <summary>Each day one of the islanders has a small present for the player.</summary>
public interface ICharactersGiftsModule
{
    event Action<int>? OnGiftCollected;

    /// <summary>Does nothing when there is none to take.</summary>
    void CollectGift(CharacterGiftCollectUx collectUx);

    bool TryGetCharacterWithGift(out int characterId);
}

/// <summary>Where the player took a present.</summary>
public enum CharacterGiftCollectUx
{
    Selector = 0,
    CharacterScreen = 1,
}

/// <summary>Opens the windows of the stories. The calls end when their window is closed.</summary>
public interface ISideCharacterQuestsViewsModule
{
    /// <summary>The player wants to go on with a story, and is at home: told with where the wish comes from.</summary>
    event Action<ISideCharacterQuest, string>? OnSideCharacterQuestSelected;

    /// <summary>The card before the first level.</summary>
    Task ShowFactStartWindow(ISideCharacterQuest sideCharacterQuest, string from, CancellationToken cancellation);

    /// <summary>All who have a story, and their presents.</summary>
    Task ShowCharactersWindow(string from, string fromDetails, CancellationToken cancellation);

    Task ShowStoryWindow(int characterId, string questId, string from, CancellationToken cancellation);

    /// <summary>Closes all windows and goes home first.</summary>
    void SelectSideQuestToPlay(string questId, string from);
}
