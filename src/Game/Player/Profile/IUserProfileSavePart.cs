namespace Orvat.DeveVudodad.UserAvatars;

/// <summary>How the player appears to others, and the counters that unlock avatars.</summary>
public interface IUserProfileSavePart
{
    string DisplayName { get; set; }

    /// <summary>The chosen avatar's id.</summary>
    string AvatarUrl { get; set; }

    bool IsTutorialShown { get; set; }

    int CompletedLevelsIncludeAllTournaments { get; set; }

    /// <summary>Levels won without having lost them before.</summary>
    int FirstTryWins { get; set; }

    int FirstTryGoals { get; set; }

    int CompletedGoals { get; set; }

    int CollectedUskanCupScore { get; set; }

    int CollectedDailyTournamentsScore { get; set; }

    int UskanCupsWins { get; set; }

    int DailyTournamentWins { get; set; }

    bool WasUskanCupFinished { get; set; }

    bool WasDailyTournamentFinished { get; set; }

    int WeeklyContestStatus { get; set; }

    long WeeklyContestStartDateTicks { get; set; }

    /// <summary>Whether an avatar that no longer exists gives way to another.</summary>
    bool NeedOverrideEmptyAvatar { get; set; }

    /// <summary>Who has no name then doesn't want one; their face leads to it.</summary>
    bool WasNameAsked { get; set; }

    /// <summary>The avatar is no longer among those ready to be unlocked.</summary>
    void AddAvatarInUnlocked(string avatarId);

    void AddAvatarReadyForUnlock(string avatarId);

    bool IsAvatarUnlocked(string avatarId);

    bool IsAvatarReadyForUnlock(string avatarId);

    /// <summary>A copy.</summary>
    IEnumerable<string> GetUnlockedAndReadyForUnlockAvatars();

    /// <summary>The sequence follows later changes.</summary>
    IEnumerable<string> GetReadyForUnlockAvatars();

    /// <summary>Every prize of it was taken. It may be over before anybody can ask it.</summary>
    void AddCompletedEvent(string name);

    bool WasEventCompleted(string name);
}
