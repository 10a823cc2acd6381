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
