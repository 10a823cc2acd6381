using Nakama;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

public sealed class NakamaTournaments(INakamaClient client, INakamaAccount account, IServerReach serverReach) : INakamaTournaments
{
    private readonly Dictionary<string, NakamaTournamentData> _tournamentDataById = [];

    public INakamaTournamentData? GetTournamentData(string tournamentId) => _tournamentDataById.GetValueOrDefault(tournamentId);

    public async Task<Result<INakamaTournamentData>> UpsertTournamentDataAsync(string tournamentId, int limit, CancellationToken cancellation = default)
    {
        if (!_tournamentDataById.TryGetValue(tournamentId, out var data))
            _tournamentDataById[tournamentId] = data = new NakamaTournamentData();
        if ((await serverReach.CheckAsync(CancellationToken.None)).HasFlag(InternetStates.NotAvailableInternet))
            return Fail(data, NakamaTournamentState.NO_INTERNET, "Internet is not available");
        // Without an account the board would lack the player's own record, and that reads as a ban.
        if (!account.Exist)
            return Fail(data, NakamaTournamentState.ERROR, "User is not authorized");
        var answer = await client.GetTournamentRecordsAsync(tournamentId, limit, cancellation, [account.UserId]);
        if (answer.Failure)
            return Refuse(data, answer);
        data.TournamentRecords = answer.Data;
        data.CurrentUserRecord = answer.Data.OwnerRecords?.FirstOrDefault();
        if (data.CurrentUserRecord is null)
        {
            data.NakamaTournamentState = NakamaTournamentState.BANNED;
            return new BanErrorResult<INakamaTournamentData>($"{answer.Message} - CurrentUserRecord == null", answer.StatusCode, answer.GrpcCode);
        }
        var users = await client.GetUsersAsync(answer.Data.Records.Select(record => record.OwnerId), cancellation);
        if (users.Failure)
            return Fail(data, NakamaTournamentState.ERROR, "");
        data.TournamentUsers = users.Data;
        data.NakamaTournamentState = NakamaTournamentState.OK;
        return new SuccessResult<INakamaTournamentData>(data);
    }

    private static ErrorResult<INakamaTournamentData> Fail(NakamaTournamentData data, NakamaTournamentState state, string message)
    {
        data.NakamaTournamentState = state;
        return new ErrorResult<INakamaTournamentData>(message);
    }

    private static Result<INakamaTournamentData> Refuse(NakamaTournamentData data, Result<IApiTournamentRecordList> answer)
    {
        var (message, status, code) = (answer.Message, answer.StatusCode, answer.GrpcCode);
        switch (answer)
        {
            case BanErrorResult<IApiTournamentRecordList>:
                data.NakamaTournamentState = NakamaTournamentState.BANNED;
                return new BanErrorResult<INakamaTournamentData>(message, status, code);
            case NotFoundResult<IApiTournamentRecordList>:
                data.NakamaTournamentState = NakamaTournamentState.NOT_FOUND;
                return new NotFoundResult<INakamaTournamentData>(message, status, code);
            default:
                return Fail(data, NakamaTournamentState.ERROR, message);
        }
    }

    private sealed class NakamaTournamentData : INakamaTournamentData
    {
        public IApiTournamentRecordList? TournamentRecords { get; set; }

        public IApiUsers? TournamentUsers { get; set; }

        public IApiLeaderboardRecord? CurrentUserRecord { get; set; }

        /// <summary>Nothing is well before the first answer.</summary>
        public NakamaTournamentState NakamaTournamentState { get; set; } = NakamaTournamentState.ERROR;
    }
}
