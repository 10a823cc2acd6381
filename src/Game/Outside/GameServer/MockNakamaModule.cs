/*
 * Plays the module, its session, its account and its tournaments in one object, whose properties
 * lead back to itself, while ClientApi is a client that refuses its requests. Nothing called here
 * changes any state, so the player stays signed out throughout.
 */
using Nakama;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>Stands in while there is no server: nobody is signed in, and every call fails.</summary>
public sealed class MockNakamaModule : INakamaModule, INakamaSession, INakamaAccount, INakamaTournaments
{
    /// <summary>
    /// The empty accessors hold no subscribers, as no account is ever read that could raise the
    /// event.
    /// </summary>
    public event Action? OnGetAccount { add { } remove { } }

    public INakamaSession Session => this;

    public INakamaClient ClientApi { get; } = new MockNakamaClient();

    public INakamaAccount Account => this;

    public INakamaTournaments Tournaments => this;

    public bool IsAuthenticated => false;

    public ISession? NativeSession => null;

    public bool IsExpired => true;

    public bool IsExpiredRefresh => true;

    public bool Exist => false;

    public string? Email => null;

    public string? UserName => null;

    public string UserId => "";

    public string? UserDisplayedName => null;

    public string? UserAvatarUrl => null;

    public string? Metadata => null;

    public string GoogleId => "";

    public string AppleId => "";

    public string FacebookId => "";

    public string CustomId => "";

    /// <summary>
    /// Finishes without an error though nobody was signed in, so callers have to look at
    /// IsAuthenticated and not take the completed task for a login.
    /// </summary>
    public Task AuthenticateAsync(CancellationToken cancellation = default) => Task.CompletedTask;

    public Task DeleteAccountAsync(CancellationToken cancellation = default) => Task.CompletedTask;

    public bool TryRestore() => false;

    public void UpdateSession(ISession? session)
    {
    }

    public void Update(IApiAccount record)
    {
    }

    /// <summary>
    /// Serves as Clear of both the session and the account.
    /// </summary>
    public void Clear()
    {
    }

    public bool CheckLinkDeviceId(string deviceId) => false;

    public Task<Result<INakamaTournamentData>> UpsertTournamentDataAsync(string tournamentId, int limit, CancellationToken cancellation = default) =>
        Task.FromResult<Result<INakamaTournamentData>>(new ErrorResult<INakamaTournamentData>("User is not authorized"));

    public INakamaTournamentData? GetTournamentData(string tournamentId) => null;
}
