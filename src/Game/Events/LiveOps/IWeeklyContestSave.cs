namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Levels won lately, and how the previous contest ended. Ticks are in UTC.</summary>
public interface IWeeklyContestSave
{
    string PrevWeeklyTournamentId { get; set; }

    string PrevWeeklyCurrentUserId { get; set; }

    int PrevWeeklyTokens { get; set; }

    bool IsPrevWeeklyRewardReceived { get; set; }

    bool IsPrevWeeklyUsersDataReceived { get; set; }

    bool WasTutorialShown { get; set; }

    void AddCompletedLevelTicks(long ticks);

    /// <summary>Both ends belong to the range.</summary>
    int GetCompleteLevelsCountInTimeRange(long startTicks, long endTicks);

    void RemoveCompleteLevelsBeforeTicks(long ticks);

    void ClearPrevTournamentUsersData();

    /// <summary>Leaves the metadata out.</summary>
    void AddPrevTournamentUserData(ITournamentUserData userData);

    List<ITournamentUserData> GetPrevTournamentUsersData();
}

/// <summary>Somebody who takes part in a contest.</summary>
public interface ITournamentUserData
{
    string? GetPlayerName();

    string? GetAvatarUrl();

    int GetPlace();

    int GetScore();

    string? GetUserId();

    string? GetMetadata();
}
