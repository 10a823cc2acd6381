/*
 * Passes the calls of INakamaClient on to another INakamaClient, so that layers can be stacked
 * round the client that does the work. The asynchronous calls are wrapped in a delegate and given
 * to Send, where a derived class decides what happens before and after. Send takes the operation's
 * name from the calling method, so the method names here are the ones that NakamaClientLogger and
 * NakamaClientAnalytics compare and tell. The parameters are there only to be told: the delegate
 * carries the real values, and secrets are replaced in the list before Send sees it.
 */
using System.Runtime.CompilerServices;
using Nakama;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Hands each call on to the client behind it. What a layer adds to all of them stands in <see cref="Send"/>.</summary>
public abstract class NakamaClientLayer(INakamaClient client) : INakamaClient
{
    /// <summary>Stands in logs for what opens an account.</summary>
    protected const string Secret = "[..]";

    /// <summary>
    /// Private, so a derived class reaches the client behind it only through the delegate that Send
    /// receives.
    /// </summary>
    private readonly INakamaClient _client = client;

    /// <summary>
    /// Answered by the innermost client through however many layers there are. Calls made directly
    /// on it bypass Send, and so are neither logged nor timed by the layers.
    /// </summary>
    public IClient NativeClient => _client.NativeClient;

    /// <summary>
    /// Read straight from the client behind, because a layer keeps no state of its own about
    /// requests.
    /// </summary>
    public bool WasLastRequestFailed => _client.WasLastRequestFailed;

    /// <summary>
    /// The callback is held by the client behind, not by the layer, so subscribing at the outermost
    /// layer is enough.
    /// </summary>
    public void Subscribe(Func<Task> callback) => _client.Subscribe(callback);

    /// <summary>
    /// Has to be given a delegate equal to the one subscribed, such as the same method of the same
    /// object.
    /// </summary>
    public void Unsubscribe(Func<Task> callback) => _client.Unsubscribe(callback);

    /// <summary>
    /// Without parameters Send gets null rather than an empty list, and the log line then ends
    /// after the operation's name.
    /// </summary>
    public Task<Result<INakamaAccount>> GetAccountAsync(CancellationToken cancellation) => Send(() => _client.GetAccountAsync(cancellation));

    /// <summary>
    /// The names in the list are written out by hand and appear in the log as they stand; renaming
    /// an argument does not change them.
    /// </summary>
    public Task<Result<INakamaAccount>> UpdateAccountAsync(string displayedName, string avatarUrl, CancellationToken cancellation) =>
        Send(() => _client.UpdateAccountAsync(displayedName, avatarUrl, cancellation), [("displayedName", displayedName), ("avatarUrl", avatarUrl)]);

    public Task<Result<IApiRpc>> UpdateUserMetadata(string metadataJson, CancellationToken cancellation) =>
        Send(() => _client.UpdateUserMetadata(metadataJson, cancellation), [("metadataJson", metadataJson)]);

    /// <summary>
    /// No session or token is among the parameters, so nothing has to be struck out here.
    /// </summary>
    public Task<Result<INakamaSession>> SessionRefreshAsync(CancellationToken cancellation) => Send(() => _client.SessionRefreshAsync(cancellation));

    /// <summary>
    /// The delegate uses the real deviceId, while the log shows deviceId : [..] and the value of
    /// create. A new method that takes a credential has to make the same replacement, since Send
    /// cannot tell which strings are secret.
    /// </summary>
    public Task<Result<INakamaSession>> AuthenticateWithDeviceIdAsync(string deviceId, bool create, CancellationToken cancellation) =>
        Send(() => _client.AuthenticateWithDeviceIdAsync(deviceId, create, cancellation), [("deviceId", Secret), ("create", create)]);

    /// <summary>
    /// The address is told as it is; only the password is replaced.
    /// </summary>
    public Task<Result<INakamaSession>> AuthenticateWithEmailAsync(
        string email, string password, bool create, CancellationToken cancellation) =>
        Send(() => _client.AuthenticateWithEmailAsync(email, password, create, cancellation), [("email", email), ("password", Secret), ("create", create)]);

    public Task<Result<INakamaSession>> AuthenticateWithGoogleAsync(string token, bool create, CancellationToken cancellation) =>
        Send(() => _client.AuthenticateWithGoogleAsync(token, create, cancellation), [("token", Secret), ("create", create)]);

    public Task<Result<INakamaSession>> AuthenticateWithAppleAsync(string token, bool create, CancellationToken cancellation) =>
        Send(() => _client.AuthenticateWithAppleAsync(token, create, cancellation), [("token", Secret), ("create", create)]);

    public Task<Result<INakamaSession>> AuthenticateWithFacebookAsync(string token, bool create, CancellationToken cancellation) =>
        Send(() => _client.AuthenticateWithFacebookAsync(token, create, cancellation), [("token", Secret), ("create", create)]);

    /// <summary>
    /// The custom id alone is enough to sign in, so it is replaced like a token.
    /// </summary>
    public Task<Result<INakamaSession>> AuthenticateWithCustomAsync(string id, bool create, CancellationToken cancellation) =>
        Send(() => _client.AuthenticateWithCustomAsync(id, create, cancellation), [("id", Secret)]);

    /// <summary>
    /// Linking and unlinking answer a plain Result without data. The compiler then takes T in Send
    /// to be Result itself, which fits because Send asks only for an IResult.
    /// </summary>
    public Task<Result> LinkDeviceAsync(string deviceId, CancellationToken cancellation) =>
        Send(() => _client.LinkDeviceAsync(deviceId, cancellation), [("deviceId", Secret)]);

    public Task<Result> UnlinkDeviceAsync(string deviceId, CancellationToken cancellation) =>
        Send(() => _client.UnlinkDeviceAsync(deviceId, cancellation), [("deviceId", Secret)]);

    public Task<Result> LinkEmailAsync(string email, string password, CancellationToken cancellation) =>
        Send(() => _client.LinkEmailAsync(email, password, cancellation), [("email", email), ("password", Secret)]);

    public Task<Result> LinkGoogleAsync(string token, CancellationToken cancellation) =>
        Send(() => _client.LinkGoogleAsync(token, cancellation), [("token", Secret)]);

    public Task<Result> UnlinkGoogleAsync(string token, CancellationToken cancellation) =>
        Send(() => _client.UnlinkGoogleAsync(token, cancellation), [("token", Secret)]);

    public Task<Result> LinkAppleAsync(string token, CancellationToken cancellation) =>
        Send(() => _client.LinkAppleAsync(token, cancellation), [("token", Secret)]);

    public Task<Result> UnlinkAppleAsync(string token, CancellationToken cancellation) =>
        Send(() => _client.UnlinkAppleAsync(token, cancellation), [("token", Secret)]);

    public Task<Result> LinkFacebookAsync(string token, CancellationToken cancellation) =>
        Send(() => _client.LinkFacebookAsync(token, cancellation), [("token", Secret)]);

    public Task<Result> UnlinkFacebookAsync(string token, CancellationToken cancellation) =>
        Send(() => _client.UnlinkFacebookAsync(token, cancellation), [("token", Secret)]);

    public Task<Result> LinkCustomAsync(string id, CancellationToken cancellation) =>
        Send(() => _client.LinkCustomAsync(id, cancellation), [("id", Secret)]);

    public Task<Result> UnlinkCustomAsync(string id, CancellationToken cancellation) =>
        Send(() => _client.UnlinkCustomAsync(id, cancellation), [("id", Secret)]);

    /// <summary>
    /// NakamaClientAnalytics recognises a failed read by this list having one element, the id. With
    /// a second parameter added, its signal about the unreadable object would no longer be fired.
    /// </summary>
    public Task<Result<IApiStorageObjects>> ReadStorageObjectsAsync(IApiReadStorageObjectId id, CancellationToken cancellation) =>
        Send(() => _client.ReadStorageObjectsAsync(id, cancellation), [("id", id)]);

    /// <summary>
    /// The order matters: NakamaClientAnalytics looks for the object in the last place to recognise
    /// the save. Version is listed separately in front, where it also survives when the logger cuts
    /// a long object short.
    /// </summary>
    public Task<Result<IApiStorageObjectAcks>> WriteStorageObjectsAsync(IApiWriteStorageObject obj, CancellationToken cancellation) =>
        Send(() => _client.WriteStorageObjectsAsync(obj, cancellation), [("Version", obj.Version), ("obj", obj)]);

    public Task<Result> WriteLeaderboardRecordAsync(string leaderboardId, int scores, CancellationToken cancellation) =>
        Send(() => _client.WriteLeaderboardRecordAsync(leaderboardId, scores, cancellation), [("leaderboardId", leaderboardId), ("scores", scores)]);

    public Task<Result> DeleteLeaderboardRecordAsync(string leaderboardId, CancellationToken cancellation) =>
        Send(() => _client.DeleteLeaderboardRecordAsync(leaderboardId, cancellation), [("leaderboardId", leaderboardId)]);

    /// <summary>
    /// The logger turns ownerIds into JSON and so runs through the sequence before the call does.
    /// It therefore has to be one that can be enumerated more than once; null is allowed.
    /// </summary>
    public Task<Result<IApiLeaderboardRecordList>> ListLeaderboardRecordsAsync(
         string leaderboardId, int limit, CancellationToken cancellation, IEnumerable<string>? ownerIds) =>
        Send(() => _client.ListLeaderboardRecordsAsync(leaderboardId, limit, cancellation, ownerIds), [("leaderboardId", leaderboardId), ("limit", limit), ("ownerIds", ownerIds)]);

    public Task<Result<JoinTournamentResponse>> JoinTournamentAsync(JoinTournamentRequest request, CancellationToken cancellation) =>
        Send(() => _client.JoinTournamentAsync(request, cancellation), [("request", request)]);

    /// <summary>
    /// Named among the frequent operations of NakamaClientAnalytics, so only its failures are told
    /// there, though the logger still writes a line for each call.
    /// </summary>
    public Task<Result<TournamentScoreUpdateResponse>> UpdateScoreForTournamentAsync(
         TournamentScoreUpdateRequest request, CancellationToken cancellation) =>
        Send(() => _client.UpdateScoreForTournamentAsync(request, cancellation), [("request", request)]);

    /// <summary>
    /// The same demand on ownerIds holds as for ListLeaderboardRecordsAsync: the sequence may be
    /// read once for the log and again for the request.
    /// </summary>
    public Task<Result<IApiTournamentRecordList>> GetTournamentRecordsAsync(
         string tournamentId, int limit, CancellationToken cancellation, IEnumerable<string>? ownerIds) =>
        Send(() => _client.GetTournamentRecordsAsync(tournamentId, limit, cancellation, ownerIds), [("tournamentId", tournamentId), ("limit", limit), ("ownerIds", ownerIds)]);

    /// <summary>
    /// The ids are left out of what is told. The logger skips this operation altogether, and
    /// NakamaClientAnalytics tells only its failures.
    /// </summary>
    public Task<Result<IApiUsers>> GetUsersAsync(IEnumerable<string> ids, CancellationToken cancellation) =>
        Send(() => _client.GetUsersAsync(ids, cancellation));

    /// <summary>
    /// Only the gift's Id is told, not the whole request as in GetGiftAsync.
    /// </summary>
    public Task<Result> AcceptGiftAsync(AcceptGiftRequest request, CancellationToken cancellation) =>
        Send(() => _client.AcceptGiftAsync(request, cancellation), [("Id", request.Id)]);

    public Task<Result<GiftsResponse>> GetGiftAsync(GiftsRequest request, CancellationToken cancellation) =>
        Send(() => _client.GetGiftAsync(request, cancellation), [("request", request)]);

    public Task<Result<string>> GetUserSharedStateAsync(CancellationToken cancellation) => Send(() => _client.GetUserSharedStateAsync(cancellation));

    /// <summary>
    /// A new method needs the same form as this one, with the call on _client inside the delegate.
    /// Started outside it, the request would run before the layer could log it or take the starting
    /// time.
    /// </summary>
    public Task<Result<DateTime>> GetServerCurrentTimeAsync(CancellationToken cancellation) =>
        Send(() => _client.GetServerCurrentTimeAsync(cancellation));

    /// <param name="call">Begins the call and answers its result.</param>
    /// <param name="parameters">What may be told of it.</param>
    /// <param name="operation">The call's name.</param>
    protected abstract Task<T> Send<T>(Func<Task<T>> call, (string Name, object? Value)[]? parameters = null, [CallerMemberName] string operation = "")
        where T : IResult;
}
