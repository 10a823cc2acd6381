/*
 * Answers each request of INakamaClient at once with an error. The requests ignore their arguments
 * and end in one of the two Refuse helpers at the bottom, the plain one for calls that bring no
 * value and the generic one for the rest. The tasks they return are already completed and not
 * faulted, so a caller finds an ErrorResult and needs no catch. The object keeps no state, and
 * NativeClient alone throws.
 */
using Nakama;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>The client without a server.</summary>
public sealed class MockNakamaClient : INakamaClient
{
    /// <summary>
    /// Throws as soon as the property is read, so code that goes past this interface to the
    /// library's client must know beforehand that there is a server.
    /// </summary>
    public IClient NativeClient => throw new InvalidOperationException("There is no server");

    /// <summary>
    /// A constant, true even before the first request.
    /// </summary>
    public bool WasLastRequestFailed => true;

    /// <summary>
    /// A token that is already cancelled makes no difference: the caller gets the same error and no
    /// OperationCanceledException.
    /// </summary>
    public Task<Result<INakamaAccount>> GetAccountAsync(CancellationToken cancellation = default) => Refuse<INakamaAccount>();

    public Task<Result<INakamaAccount>> UpdateAccountAsync(
        string displayedName, string avatarUrl, CancellationToken cancellation = default) => Refuse<INakamaAccount>();

    public Task<Result<IApiRpc>> UpdateUserMetadata(string metadataJson, CancellationToken cancellation = default) => Refuse<IApiRpc>();

    /// <summary>
    /// The callback is dropped, not stored. It waits for a server that wants a new login, and none
    /// is asked here.
    /// </summary>
    public void Subscribe(Func<Task> callback)
    {
    }

    /// <summary>
    /// Nothing was stored, so a callback that was never subscribed is no special case.
    /// </summary>
    public void Unsubscribe(Func<Task> callback)
    {
    }

    /// <summary>
    /// Neither this nor the Authenticate calls ever bring a session, so a loop that repeats the
    /// login until it succeeds would not end with this client.
    /// </summary>
    public Task<Result<INakamaSession>> SessionRefreshAsync(CancellationToken cancellation = default) => Refuse<INakamaSession>();

    /// <summary>
    /// Even with create set, no account comes into being.
    /// </summary>
    public Task<Result<INakamaSession>> AuthenticateWithDeviceIdAsync(
        string deviceId, bool create, CancellationToken cancellation = default) => Refuse<INakamaSession>();

    public Task<Result<INakamaSession>> AuthenticateWithEmailAsync(
        string email, string password, bool create, CancellationToken cancellation = default) => Refuse<INakamaSession>();

    public Task<Result<INakamaSession>> AuthenticateWithGoogleAsync(
        string token, bool create, CancellationToken cancellation = default) => Refuse<INakamaSession>();

    public Task<Result<INakamaSession>> AuthenticateWithAppleAsync(
        string token, bool create, CancellationToken cancellation = default) => Refuse<INakamaSession>();

    public Task<Result<INakamaSession>> AuthenticateWithFacebookAsync(
        string token, bool create, CancellationToken cancellation = default) => Refuse<INakamaSession>();

    public Task<Result<INakamaSession>> AuthenticateWithCustomAsync(
        string id, bool create, CancellationToken cancellation = default) => Refuse<INakamaSession>();

    public Task<Result> LinkDeviceAsync(string deviceId, CancellationToken cancellation = default) => Refuse();

    public Task<Result> UnlinkDeviceAsync(string deviceId, CancellationToken cancellation = default) => Refuse();

    public Task<Result> LinkEmailAsync(string email, string password, CancellationToken cancellation = default) => Refuse();

    public Task<Result> LinkGoogleAsync(string token, CancellationToken cancellation = default) => Refuse();

    public Task<Result> UnlinkGoogleAsync(string token, CancellationToken cancellation = default) => Refuse();

    public Task<Result> LinkAppleAsync(string token, CancellationToken cancellation = default) => Refuse();

    public Task<Result> UnlinkAppleAsync(string token, CancellationToken cancellation = default) => Refuse();

    public Task<Result> LinkFacebookAsync(string token, CancellationToken cancellation = default) => Refuse();

    public Task<Result> UnlinkFacebookAsync(string token, CancellationToken cancellation = default) => Refuse();

    public Task<Result> LinkCustomAsync(string id, CancellationToken cancellation = default) => Refuse();

    public Task<Result> UnlinkCustomAsync(string id, CancellationToken cancellation = default) => Refuse();

    public Task<Result<IApiStorageObjects>> ReadStorageObjectsAsync(
        IApiReadStorageObjectId id, CancellationToken cancellation = default) => Refuse<IApiStorageObjects>();

    public Task<Result<IApiStorageObjectAcks>> WriteStorageObjectsAsync(
        IApiWriteStorageObject obj, CancellationToken cancellation = default) => Refuse<IApiStorageObjectAcks>();

    /// <summary>
    /// The score is not kept for a later try; whoever needs it on a server has to send it again.
    /// </summary>
    public Task<Result> WriteLeaderboardRecordAsync(string leaderboardId, int scores, CancellationToken cancellation = default) => Refuse();

    public Task<Result> DeleteLeaderboardRecordAsync(string leaderboardId, CancellationToken cancellation = default) => Refuse();

    /// <summary>
    /// C# takes default arguments from the type of the variable, not of the object, so the defaults
    /// here should stay equal to those of INakamaClient.
    /// </summary>
    public Task<Result<IApiLeaderboardRecordList>> ListLeaderboardRecordsAsync(
        string leaderboardId, int limit, CancellationToken cancellation = default, IEnumerable<string>? ownerIds = null) => Refuse<IApiLeaderboardRecordList>();

    public Task<Result<JoinTournamentResponse>> JoinTournamentAsync(
        JoinTournamentRequest request, CancellationToken cancellation = default) => Refuse<JoinTournamentResponse>();

    public Task<Result<TournamentScoreUpdateResponse>> UpdateScoreForTournamentAsync(
        TournamentScoreUpdateRequest request, CancellationToken cancellation = default) => Refuse<TournamentScoreUpdateResponse>();

    public Task<Result<IApiTournamentRecordList>> GetTournamentRecordsAsync(
        string tournamentId, int limit, CancellationToken cancellation = default, IEnumerable<string>? ownerIds = null) => Refuse<IApiTournamentRecordList>();

    public Task<Result<IApiUsers>> GetUsersAsync(IEnumerable<string> ids, CancellationToken cancellation = default) => Refuse<IApiUsers>();

    public Task<Result> AcceptGiftAsync(AcceptGiftRequest request, CancellationToken cancellation = default) => Refuse();

    public Task<Result<GiftsResponse>> GetGiftAsync(GiftsRequest request, CancellationToken cancellation = default) => Refuse<GiftsResponse>();

    public Task<Result<string>> GetUserSharedStateAsync(CancellationToken cancellation = default) => Refuse<string>();

    /// <summary>
    /// A DateTime can't be null, so only the kind of the result tells that no time came.
    /// </summary>
    public Task<Result<DateTime>> GetServerCurrentTimeAsync(CancellationToken cancellation = default) => Refuse<DateTime>();

    /// <summary>
    /// The type argument is needed: Task isn't covariant, and without it the call would yield a
    /// Task&lt;ErrorResult&gt;, which doesn't convert to Task&lt;Result&gt;.
    /// </summary>
    private static Task<Result> Refuse() => Task.FromResult<Result>(new ErrorResult("There is no server"));

    /// <summary>
    /// T occurs in no parameter, so callers have to name it: Refuse&lt;string&gt;() gives a
    /// completed Task&lt;Result&lt;string&gt;&gt; that holds an ErrorResult&lt;string&gt;.
    /// </summary>
    private static Task<Result<T>> Refuse<T>() => Task.FromResult<Result<T>>(new ErrorResult<T>("There is no server"));
}
