using System.Globalization;
using Google.Protobuf;
using Nakama;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>
/// The one board on which everybody in the league stands. Points count at home first and are told when the server can be reached; what it told last is
/// shown until it tells more.
/// </summary>
public sealed class ChampionsTournamentLeaderboard(
    ISaveStateProvider saveStateProvider, ILevelsChart levelsChart, ChampionsTournamentResourcesProvider resources, INakamaModule nakamaModule,
    IServerReach serverReach, INakamaRemoteConfig remoteConfig, UserProfileModule userProfile)
    : IDisposable
{
    private const int RecordsLimit = 99;

    private readonly CancellationTokenSource _end = new();
    private IApiUsers? _users;

    /// <summary>The rows may be others than before.</summary>
    public event Action? OnUpdated;

    public IApiLeaderboardRecordList? RecordListTop { get; private set; }

    public IApiLeaderboardRecord? CurrentUserRecord { get; private set; }

    public bool WasLastRequestFailed => nakamaModule.ClientApi.WasLastRequestFailed;

    /// <summary>Among those who are known here: it moves as soon as a level is won.</summary>
    public int Rank => FindOwnEntry()?.Place ?? GetPlace();

    /// <summary>Everybody with a place, as the server last said; 0 before.</summary>
    public int PlayersCount => StrangersData.ReadNumber(RecordListTop?.RankCount, 0);

    private IChampionsTournamentSavesPart Save => saveStateProvider.ChampionsTournamentSave;

    private INakamaClient Client => nakamaModule.ClientApi;

    /// <summary>Answers that come later may find another player's save.</summary>
    private bool IsOver => _end.IsCancellationRequested;

    public void Dispose()
    {
        nakamaModule.Account.OnGetAccount -= Synchronize;
        _end.Cancel();
    }

    /// <summary>From now on it is kept up to date.</summary>
    public void Follow()
    {
        // The login of this start may be through later.
        nakamaModule.Account.OnGetAccount += Synchronize;
        JoinAsync().Forget();
        Synchronize();
    }

    /// <summary>Asks for the league's board, as long as it takes. Who is not near the story's end yet needs none.</summary>
    public async Task JoinAsync()
    {
        if (levelsChart.MainGameStage.CurrentValue < resources.LevelToEnableJoinToTournament || Save.LeaderboardId.Length > 0)
            return;
        while (!await IsReachable())
            await Wait.Seconds(remoteConfig.JoinToLeaderboardDelay / 1000f, GameTime.Unscaled, _end.Token);
        var current = await Read(CurrentLeaderboard.Parser, "");
        if (IsOver)
            return;
        if (current is null)
        {
            Log.Exception(new InvalidDataException("Leaderboard object is null"));
            return;
        }
        Save.LeaderboardId = current.Id;
        await UpdateRecordList();
    }

    /// <summary>Tells the server the present points, and takes its own where it knows of more.</summary>
    public async Task SynchronizeScoreAsync()
    {
        if (!await IsReachable() || !await TryReconcileScore())
            await UpdateRecordList();
    }

    public async Task UpdateRecordList()
    {
        RecordListTop = await GetRecordListTopAsync(RecordsLimit);
        CurrentUserRecord = RecordListTop?.OwnerRecords.FirstOrDefault();
        if (CurrentUserRecord is null)
            await UpdateBanStatus();
        if (IsOver)
            return;
        Save.LastTrainedUserPlace = GetPlace();
        if (nakamaModule.Account.UserId is { Length: > 0 } userId)
            Save.CurrentUserId = userId;
        if (RecordListTop?.Records.ToList() is { Count: > 0 } records)
        {
            var users = await Client.GetUsersAsync(records.Select(record => record.OwnerId), _end.Token);
            if (IsOver)
                return;
            if (users.Success)
                _users = users.Data;
            Save.SetLastTrainedUsersData(records, _users);
        }
        Save.SortLastTrainedUsersData();
        OnUpdated?.Invoke();
    }

    /// <summary>Among all, as the server last said.</summary>
    public int GetPlace() => int.TryParse(CurrentUserRecord?.Rank, CultureInfo.InvariantCulture, out var rank)
        ? rank
        : FindOwnEntry()?.Place ?? Save.LastTrainedUserPlace;

    public bool CheckCurrentUser(GlobalLeaderBoardUserData userData) =>
        userData.OwnerId == (nakamaModule.IsAuthenticated ? nakamaModule.Account.UserId : Save.CurrentUserId);

    /// <summary>Begins anew there, for testers who take points away: the server keeps the best.</summary>
    public async Task RecreateRecord()
    {
        await Client.DeleteLeaderboardRecordAsync(Save.LeaderboardId, _end.Token);
        await SynchronizeScoreAsync();
    }

    private GlobalLeaderBoardUserData? FindOwnEntry() => Save.GetLastTrainedUsersData().Find(CheckCurrentUser);

    private void Synchronize()
    {
        if (Save.HasStarted)
            SynchronizeProfileAndScore().Forget();
    }

    private async Task SynchronizeProfileAndScore()
    {
        await userProfile.TrySynchronizeRemoteProfile();
        await SynchronizeScoreAsync();
    }

    private async Task<bool> IsReachable() =>
        nakamaModule.Account.Exist && !(await serverReach.CheckAsync()).HasFlag(InternetStates.NotAvailableInternet);

    private async Task<bool> TryReconcileScore()
    {
        if (await GetRecordListTopAsync(1) is not { } known || IsOver)
            return false;
        // An older save must not take away there what was won since.
        Save.Scores = Math.Max(Save.Scores, StrangersData.ReadNumber(known.OwnerRecords.FirstOrDefault()?.Score, 0));
        await PostScore();
        await UpdateRecordList();
        return true;
    }

    private async Task PostScore()
    {
        await Client.WriteLeaderboardRecordAsync(Save.LeaderboardId, Save.Scores, _end.Token);
        await UpdateBanStatus();
    }

    private async Task<IApiLeaderboardRecordList?> GetRecordListTopAsync(int limit)
    {
        if (Save.LeaderboardId.Length == 0)
            return null;
        var result = await Client.ListLeaderboardRecordsAsync(Save.LeaderboardId, limit, _end.Token, [nakamaModule.Account.UserId]);
        return result.Success ? result.Data : null;
    }

    private async Task UpdateBanStatus()
    {
        var isBanned = nakamaModule.Account.UserId is { Length: > 0 } userId && (await Read(BanStatus.Parser, userId))?.IsBanned == true;
        if (!IsOver)
            Save.IsBanned = isBanned;
    }

    /// <summary>None if there is no such text, or if it makes no sense.</summary>
    private async Task<T?> Read<T>(MessageParser<T> parser, string ownerId) where T : class, IMessage<T>, new()
    {
        var descriptor = new T().Descriptor;
        var result = await Client.ReadStorageObjectsAsync(
            new StorageObjectId { Collection = descriptor.File.Package, Key = descriptor.Name, UserId = ownerId.Length > 0 ? ownerId : null }, _end.Token);
        if (result.Failure || result.Data.Objects.FirstOrDefault() is not { } found)
            return null;
        try
        {
            return parser.ParseJson(found.Value);
        }
        catch (IOException exception)
        {
            Log.Warning($"The server's {descriptor.Name} can't be read: {exception.Message}");
            return null;
        }
    }
}
