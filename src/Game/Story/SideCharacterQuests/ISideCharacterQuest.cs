using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Quests;

namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>Whatever somebody in the city may give to the player to do.</summary>
public interface IQuestGiverSource;

/// <summary>The story of one character, told in stages. Each stage takes some won levels.</summary>
public interface ISideCharacterQuest : IQuestGiverSource
{
    event Action<ISideCharacterQuest>? OnComplete;

    event Action<ISideCharacterQuest>? OnStageComplete;

    string Id { get; }

    int CharacterId { get; }

    /// <summary>The pool from which its levels come.</summary>
    string PoolId { get; }

    /// <summary>The balance that its levels are played with.</summary>
    string BalanceId { get; }

    /// <summary>Of the picture in its giver's bubble.</summary>
    int StandardIconId { get; }

    /// <summary>The title of the present stage.</summary>
    string TitleLocalKey { get; }

    bool IsPlaying { get; }

    /// <summary>A stage is done, and the player hasn't seen it yet.</summary>
    bool NeedShowCompleteStageAnimation { get; }

    IReadOnlyList<ISideCharacterStory> Story { get; }

    IQuestGiverInfo? QuestGiverInfo { get; }

    /// <summary>From 1.</summary>
    int GetCurrentLevelNum();

    /// <summary>From now on won levels count.</summary>
    void Play();

    void Stop();

    /// <summary>The level won last was the last one of its stage.</summary>
    bool IsStageCompleted();

    bool IsReadyForComplete();

    void Complete();

    int GetCurrentStageIndex();

    int GetCurrentStageStepsCount();

    /// <summary>The length of the stage to which the level won last belongs.</summary>
    int GetStageStepsCountWithoutLastCompletedLevel();

    int GetStepInCurrentStage();

    /// <summary>This and the next three are localization keys.</summary>
    string GetWellDoneTitle();

    string GetLevelStartTitle();

    string GetLevelStartDescription();

    string GetWellDoneDescription();

    void MarkCompleteStageStageAnimationAsShown();

    /// <summary>The character's id, and how they look.</summary>
    IReadOnlyDictionary<int, string> GetCharacterWithEmotion();

    /// <summary>For testers: the levels that are left of the stage count as won.</summary>
    void CompleteCurrentStage();
}

/// <summary>A stage of a character's story.</summary>
public interface ISideCharacterStory
{
    string LocalKey { get; }

    /// <summary>Levels to win.</summary>
    int StepsCount { get; }
}

/// <summary>Launches the quests of side characters.</summary>
public interface ISideCharacterQuestsLauncher
{
    /// <summary>Raised at each start, too, for each character who is there already.</summary>
    event Action<int>? OnCharacterBecomeActive;

    event Action<ISideCharacterQuest>? OnSideCharacterQuestLaunched;

    event Action<string>? OnSideCharacterQuestCompleted;

    event Action<string>? OnSideCharacterQuestStageCompleted;

    IReadOnlyDictionary<string, ISideCharacterQuest> LaunchedSideCharacterQuestsById { get; }

    bool TryGetPlayingQuest([NotNullWhen(true)] out ISideCharacterQuest? sideCharacterQuest);

    bool IsQuestPlaying();

    /// <summary>It waits until its character has time for it.</summary>
    bool IsSideQuestReadyToLaunch(int characterId, string sideQuestId);
}

/// <summary>A window about a level of a side character's quest.</summary>
public interface IPlaySideCharacterQuestLevelWindow
{
    ISideCharacterQuest? SideCharacterQuest { get; }
}

/// <summary>Lets testers win the levels of side characters without playing them.</summary>
public interface ISideCharacterQuestLevelStartAutocompleteCheat
{
    bool IsEnabled { get; }

    Task TryAutocompleteAfterLevelStartConfirmAsync(ISideCharacterQuest sideCharacterQuest);
}

/// <summary>Says after which quest a side story begins.</summary>
public sealed class SideCharacterQuestOrderData(string sideCharacterQuestId, int triggerQuestId)
{
    [Authored] private string _sideCharacterQuestId = sideCharacterQuestId;
    [Authored] private int _triggerQuestId = triggerQuestId;

    public string SideCharacterQuestId => _sideCharacterQuestId;

    public int TriggerQuestId => _triggerQuestId;
}
