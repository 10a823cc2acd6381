using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Quests;

namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>A quest that a side character gives.</summary>
public interface ISideCharacterQuest
{
    string Id { get; }

    bool IsPlaying { get; }

    /// <summary>The balance that its levels are played with.</summary>
    string BalanceId { get; }

    /// <summary>The pool from which its levels come.</summary>
    string PoolId { get; }

    IQuestGiverInfo? QuestGiverInfo { get; }

    bool IsStageCompleted();

    int GetCurrentStageStepsCount();

    int GetStepInCurrentStage();

    /// <summary>Localization keys.</summary>
    string GetWellDoneTitle();

    string GetWellDoneDescription();

    void Play();
}

/// <summary>Launches the quests of side characters.</summary>
public interface ISideCharacterQuestsLauncher
{
    IReadOnlyDictionary<string, ISideCharacterQuest> LaunchedSideCharacterQuestsById { get; }

    bool TryGetPlayingQuest([NotNullWhen(true)] out ISideCharacterQuest? sideCharacterQuest);

    bool IsQuestPlaying();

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
