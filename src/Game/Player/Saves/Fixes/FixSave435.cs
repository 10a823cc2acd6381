using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Begins the player's profile with what the champions' tournament knows of them.</summary>
public sealed class FixSave435 : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        var profile = saveState.UserProfileSave;
        var tournament = saveState.ChampionsTournamentSave;
        profile.AvatarUrl = "";
        profile.DisplayName = tournament.DisplayName;
        profile.CollectedDailyTournamentsScore = tournament.Scores;
        profile.CompletedLevelsIncludeAllTournaments = tournament.Scores + saveState.Analytics.LevelPassed;
        return saveState;
    }
}
