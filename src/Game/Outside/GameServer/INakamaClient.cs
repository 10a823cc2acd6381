/*
 * Lists the requests the game can make: account, login, linking of further ways in, storage,
 * leaderboards, tournaments, gifts, shared state and time. Each hands back a Result, which the
 * caller has to check before using its value. MockNakamaClient keeps the same contract by refusing
 * every request, so callers must cope with a client that never succeeds.
 */
using Nakama;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>What the game asks of its server. No call throws: whatever happens is told by its result.</summary>
public interface INakamaClient
{
    /// <summary>For the few calls that are not offered here.</summary>
    IClient NativeClient { get; }

    /// <summary>
    /// Can be true before any request was made, as it is in the mock.
    /// </summary>
    bool WasLastRequestFailed { get; }

    Task<Result<INakamaAccount>> GetAccountAsync(CancellationToken cancellation = default);

    Task<Result<INakamaAccount>> UpdateAccountAsync(string displayedName, string avatarUrl, CancellationToken cancellation = default);

    /// <summary>
    /// The result carries the raw answer of a server function, not an account as UpdateAccountAsync
    /// does.
    /// </summary>
    Task<Result<IApiRpc>> UpdateUserMetadata(string metadataJson, CancellationToken cancellation = default);

    /// <summary>Is called when the server wants a new login, before the request is sent once more.</summary>
    void Subscribe(Func<Task> callback);

    /// <summary>
    /// Pass the very delegate that Subscribe got: a second lambda with the same text is a different
    /// delegate.
    /// </summary>
    void Unsubscribe(Func<Task> callback);

    /// <summary>
    /// Takes no credentials, unlike the Authenticate calls, so it depends on a login that already
    /// exists.
    /// </summary>
    Task<Result<INakamaSession>> SessionRefreshAsync(CancellationToken cancellation = default);

    /// <summary>
    /// In Nakama, create lets the server make an account for an id it doesn't know; with false such
    /// a login fails. The same goes for the other Authenticate calls.
    /// </summary>
    Task<Result<INakamaSession>> AuthenticateWithDeviceIdAsync(string deviceId, bool create, CancellationToken cancellation = default);

    Task<Result<INakamaSession>> AuthenticateWithEmailAsync(string email, string password, bool create, CancellationToken cancellation = default);

    Task<Result<INakamaSession>> AuthenticateWithGoogleAsync(string token, bool create, CancellationToken cancellation = default);

    Task<Result<INakamaSession>> AuthenticateWithAppleAsync(string token, bool create, CancellationToken cancellation = default);

    Task<Result<INakamaSession>> AuthenticateWithFacebookAsync(string token, bool create, CancellationToken cancellation = default);

    Task<Result<INakamaSession>> AuthenticateWithCustomAsync(string id, bool create, CancellationToken cancellation = default);

    /// <summary>
    /// Linking ties one more way in to the account that is signed in, so it needs a session first
    /// and makes no new account.
    /// </summary>
    Task<Result> LinkDeviceAsync(string deviceId, CancellationToken cancellation = default);

    Task<Result> UnlinkDeviceAsync(string deviceId, CancellationToken cancellation = default);

    /// <summary>
    /// Email is the one way in that can be linked here but not unlinked.
    /// </summary>
    Task<Result> LinkEmailAsync(string email, string password, CancellationToken cancellation = default);

    Task<Result> LinkGoogleAsync(string token, CancellationToken cancellation = default);

    Task<Result> UnlinkGoogleAsync(string token, CancellationToken cancellation = default);

    Task<Result> LinkAppleAsync(string token, CancellationToken cancellation = default);

    Task<Result> UnlinkAppleAsync(string token, CancellationToken cancellation = default);

    Task<Result> LinkFacebookAsync(string token, CancellationToken cancellation = default);

    Task<Result> UnlinkFacebookAsync(string token, CancellationToken cancellation = default);

    Task<Result> LinkCustomAsync(string id, CancellationToken cancellation = default);

    Task<Result> UnlinkCustomAsync(string id, CancellationToken cancellation = default);

    Task<Result<IApiStorageObjects>> ReadStorageObjectsAsync(IApiReadStorageObjectId id, CancellationToken cancellation = default);

    Task<Result<IApiStorageObjectAcks>> WriteStorageObjectsAsync(IApiWriteStorageObject obj, CancellationToken cancellation = default);

    Task<Result> WriteLeaderboardRecordAsync(string leaderboardId, int scores, CancellationToken cancellation = default);

    Task<Result> DeleteLeaderboardRecordAsync(string leaderboardId, CancellationToken cancellation = default);

    /// <summary>
    /// The token stands before ownerIds, so a call that gives only the owners has to name that
    /// argument. In Nakama the owners' records come in addition to the list, so a player can be
    /// found even if their place lies beyond the limit.
    /// </summary>
    Task<Result<IApiLeaderboardRecordList>> ListLeaderboardRecordsAsync(
        string leaderboardId, int limit, CancellationToken cancellation = default, IEnumerable<string>? ownerIds = null);

    Task<Result<JoinTournamentResponse>> JoinTournamentAsync(JoinTournamentRequest request, CancellationToken cancellation = default);

    Task<Result<TournamentScoreUpdateResponse>> UpdateScoreForTournamentAsync(
        TournamentScoreUpdateRequest request, CancellationToken cancellation = default);

    Task<Result<IApiTournamentRecordList>> GetTournamentRecordsAsync(
        string tournamentId, int limit, CancellationToken cancellation = default, IEnumerable<string>? ownerIds = null);

    Task<Result<IApiUsers>> GetUsersAsync(IEnumerable<string> ids, CancellationToken cancellation = default);

    Task<Result> AcceptGiftAsync(AcceptGiftRequest request, CancellationToken cancellation = default);

    Task<Result<GiftsResponse>> GetGiftAsync(GiftsRequest request, CancellationToken cancellation = default);

    /// <summary>What the server keeps for this player and shares with the game, as JSON.</summary>
    Task<Result<string>> GetUserSharedStateAsync(CancellationToken cancellation = default);

    /// <summary>In UTC.</summary>
    Task<Result<DateTime>> GetServerCurrentTimeAsync(CancellationToken cancellation = default);
}
