using Nakama;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>The way to the game's server, and whether the player is signed in there.</summary>
public interface INakamaModule : IModule
{
    INakamaSession Session { get; }

    INakamaClient ClientApi { get; }

    INakamaAccount Account { get; }

    INakamaTournaments Tournaments { get; }

    /// <summary>The last login succeeded.</summary>
    bool IsAuthenticated { get; }

    Task AuthenticateAsync(CancellationToken cancellation = default);

    /// <summary>Unties this device from the account and forgets the login.</summary>
    Task DeleteAccountAsync(CancellationToken cancellation = default);
}

/// <summary>The login that each call carries. Its two tokens outlast the game's run.</summary>
public interface INakamaSession
{
    ISession? NativeSession { get; }

    /// <summary>True without a login, too.</summary>
    bool IsExpired { get; }

    bool IsExpiredRefresh { get; }

    /// <summary>Takes up the login of an earlier run.</summary>
    bool TryRestore();

    void UpdateSession(ISession? session);

    void Clear();
}

/// <summary>The player's account as the server last told it.</summary>
public interface INakamaAccount
{
    /// <summary>Raised whenever the account was read, even if nothing changed.</summary>
    event Action? OnGetAccount;

    bool Exist { get; }

    string? Email { get; }

    string? UserName { get; }

    /// <summary>The ids are empty without an account.</summary>
    string UserId { get; }

    string? UserDisplayedName { get; }

    string? UserAvatarUrl { get; }

    /// <summary>JSON.</summary>
    string? Metadata { get; }

    string GoogleId { get; }

    string AppleId { get; }

    string FacebookId { get; }

    string CustomId { get; }

    void Update(IApiAccount record);

    void Clear();

    bool CheckLinkDeviceId(string deviceId);
}

/// <summary>The boards of the server's contests, as last fetched.</summary>
public interface INakamaTournaments
{
    Task<Result<INakamaTournamentData>> UpsertTournamentDataAsync(string tournamentId, int limit, CancellationToken cancellation = default);

    /// <summary>Null for a contest that was never fetched. The same object shows what later calls bring.</summary>
    INakamaTournamentData? GetTournamentData(string tournamentId);
}

public interface INakamaTournamentData
{
    IApiTournamentRecordList? TournamentRecords { get; }

    IApiUsers? TournamentUsers { get; }

    IApiLeaderboardRecord? CurrentUserRecord { get; }

    NakamaTournamentState NakamaTournamentState { get; }
}

/// <summary>How the last call for a contest ended. Saves keep the numbers.</summary>
public enum NakamaTournamentState
{
    OK = 0,
    NO_INTERNET = 10,
    ERROR = 20,
    BANNED = 30,
    NOT_JOINED_WITH_ERROR = 40,
    NOT_JOINED_WITH_NO_INTERNET = 50,
    NOT_FOUND = 60,
}

/// <summary>
/// Knows whether the game's server can be reached. That may be so without internet: the server may stand in the same house, or run inside the game.
/// </summary>
public interface IServerReach : IInternetStatus;
