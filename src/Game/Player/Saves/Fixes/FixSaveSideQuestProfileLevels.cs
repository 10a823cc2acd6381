using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Counts the levels won in side quests into the player's profile.</summary>
public sealed class FixSaveSideQuestProfileLevels : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        var levels = saveState.SideCharacterQuestsSave.CompletedLevelsForQuest.Values.Sum();
        saveState.UserProfileSave.CompletedLevelsIncludeAllTournaments += Math.Max(0, levels);
        return saveState;
    }
}
