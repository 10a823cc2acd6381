using Nakama;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.UserAvatars;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The board as the player sees it: their own row moves as soon as a level is won, before the server knows.</summary>
public abstract partial class TournamentAction
{
    public string CurrentTournamentUserRank => TournamentId.Length > 0 && GetOwnRow().Place is > 0 and var place ? $"{place}" : "";

    /// <summary>Whether the player has the best place of all who have as many points.</summary>
    protected virtual bool IsAheadOfEquals => false;

    public ITournamentUserData GetCurrentTournamentUserData() => GetOwnRow();

    public int GetPlaceAnalyticsData() => IsBanned ? -1 : int.TryParse(CurrentTournamentUserRank, out var place) ? place : 0;

    public string GetTournamentScoresAnalyticsData() =>
        LastTrainedUsersData.Count == 0 ? $"{CurrentUserScore}" : string.Join(':', LastTrainedUsersData.Select(row => row.Score));

    public UserWeeklyContestMetadata GetContestStatusForUser(string? userId) =>
        State.ContestStatusByUsersId.Find(status => status.UserId == userId)?.Metadata ?? new UserWeeklyContestMetadata(0, 0);

    /// <summary>The board of an earlier contest, as the server ordered it. Null if it can't be had.</summary>
    protected async Task<List<TournamentActionUserData>?> TryGetTournamentUsersDataAsync(string tournamentId, string currentUserId, CancellationToken cancellation)
    {
        if (tournamentId.Length == 0)
            return null;
        var result = await _tournament.NakamaModule.Tournaments.UpsertTournamentDataAsync(tournamentId, UsersLimit, cancellation);
        return result.Success ? ReadRows(result.Data, currentUserId) : null;
    }

    private void TakeRows(INakamaTournamentData data)
    {
        CurrentUserId = data.CurrentUserRecord?.OwnerId ?? "";
        SortUsersData(ReadRows(data, CurrentUserId));
    }

    private void RepairRows()
    {
        foreach (var own in LastTrainedUsersData.Where(row => row.UserId == CurrentUserId))
            own.Score = CurrentUserScore;
        SortUsersData(LastTrainedUsersData);
    }

    private List<TournamentActionUserData> ReadRows(INakamaTournamentData data, string currentUserId) =>
        [.. (data.TournamentRecords?.Records ?? []).Select(record => ReadRow(record, data.TournamentUsers!, currentUserId)).OrderBy(row => row.Place)];

    private TournamentActionUserData ReadRow(IApiLeaderboardRecord record, IApiUsers users, string currentUserId)
    {
        var user = users.Users.FirstOrDefault(candidate => candidate.Id == record.OwnerId);
        var row = record.OwnerId == currentUserId
            ? CreateOwnRow(currentUserId)
            : new TournamentActionUserData
            {
                PlayerName = StrangersData.ReadName(record.Username), AvatarUrl = user?.AvatarUrl ?? "", UserId = record.OwnerId, Metadata = record.Metadata,
                Score = StrangersData.ReadNumber(record.Score, 0),
            };
        row.Place = StrangersData.ReadNumber(record.Rank, 0);
        return row;
    }

    private TournamentActionUserData CreateOwnRow(string userId)
    {
        var account = _tournament.NakamaModule.Account;
        return new TournamentActionUserData
        {
            PlayerName = account.UserDisplayedName, AvatarUrl = account.UserAvatarUrl, UserId = userId, Metadata = account.Metadata, Score = CurrentUserScore, Place = -1,
        };
    }

    /// <summary>Of two with the same points, the one before stays before, unless the player is ahead of all such.</summary>
    private void SortUsersData(IEnumerable<TournamentActionUserData> rows)
    {
        LastTrainedUsersData = [.. rows.OrderByDescending(row => row.Score).ThenBy(row => IsAheadOfEquals && row.UserId != CurrentUserId)];
        for (var i = 0; i < LastTrainedUsersData.Count; i++)
            LastTrainedUsersData[i].Place = i + 1;
    }

    private TournamentActionUserData GetOwnRow()
    {
        var own = LastTrainedUsersData.Find(row => row.UserId == CurrentUserId) ?? CreateOwnRow(CurrentUserId);
        if (IsBanned)
            own.Place = -1;
        return own;
    }

    private async Task UpdateContestStatuses(CancellationToken cancellation)
    {
        if (LastTrainedUsersData.Count == 0)
            return;
        var result = await _tournament.NakamaModule.ClientApi.GetUsersAsync([.. LastTrainedUsersData.Select(row => row.UserId!)], cancellation);
        if (result.Failure)
            return;
        var contestStart = _tournament.LiveOpsActionLauncher.GetWeeklyContestStartDateTicks();
        foreach (var user in result.Data.Users)
        {
            var seen = GetContestStatusForUser(user.Id);
            var told = UserMetadata.GetUserMetaData(user.Metadata).WeeklyContestData;
            var status = contestStart <= 0 || told.StartDateTicks < seen.StartDateTicks ? (int)WeeklyContestStatus.Non
                : told.StartDateTicks > seen.StartDateTicks ? seen.WeeklyContestStatus
                : told.WeeklyContestStatus;
            State.ContestStatusByUsersId.RemoveAll(known => known.UserId == user.Id);
            State.ContestStatusByUsersId.Add(new ContestStatusByUserId(user.Id, new UserWeeklyContestMetadata(Math.Max(contestStart, 0), status)));
        }
    }
}
