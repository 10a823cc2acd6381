using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Nakama.Impl;

public sealed class NakamaModule : INakamaModule, IDisposable
{
    private readonly INakamaAuth _auth;
    private readonly IUser _user;
    private readonly CancellationTokenSource _life = new();
    private Task? _login;
    private Task? _renewal;

    public NakamaModule(INakamaSession session, INakamaClient client, INakamaAccount account, INakamaAuth auth, INakamaTournaments tournaments, IUser user)
    {
        (Session, ClientApi, Account, Tournaments) = (session, client, account, tournaments);
        (_auth, _user) = (auth, user);
        ClientApi.Subscribe(Renew);
    }

    public INakamaSession Session { get; }

    public INakamaClient ClientApi { get; }

    public INakamaAccount Account { get; }

    public INakamaTournaments Tournaments { get; }

    public bool IsAuthenticated { get; private set; }

    /// <summary>Who asks while a login is on its way gets that one.</summary>
    public Task AuthenticateAsync(CancellationToken cancellation = default)
    {
        if (!IsAuthenticated && _login is null or { IsCompleted: true })
            _login = LogIn(cancellation);
        return _login ?? Task.CompletedTask;
    }

    public async Task DeleteAccountAsync(CancellationToken cancellation = default)
    {
        if (!IsAuthenticated)
            return;
        await _auth.DeleteAccountAsync(cancellation);
        IsAuthenticated = false;
    }

    public void Dispose()
    {
        ClientApi.Unsubscribe(Renew);
        // A login that went on would write into the files of the game that begins next.
        _life.Cancel();
    }

    private async Task LogIn(CancellationToken cancellation)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellation, _life.Token);
        IsAuthenticated = (await _auth.AuthenticateAsync(false, either.Token)).Success;
        if (IsAuthenticated)
            await FixUserIdAsync(either.Token);
    }

    /// <summary>Several calls may be refused at once: one new login serves them all.</summary>
    private Task Renew()
    {
        if (_renewal is null or { IsCompleted: true })
            _renewal = _auth.AuthenticateAsync(true, _life.Token);
        return _renewal;
    }

    /// <summary>The address of the account names the player of this computer.</summary>
    private async Task FixUserIdAsync(CancellationToken cancellation)
    {
        var email = new OrvatEmail(Account.Email);
        if (!Account.Exist || !email.IsValid || email.ToUserId() == _user.UserData.UserId)
            return;
        _user.ForceUpdateCredentials($"{_user.UserData.UserId}");
        var result = await ClientApi.LinkEmailAsync(_user.UserData.Email, _user.UserData.Password, cancellation);
        Log.Info($"#NakamaModule# - FixUserIdAsync - {result.Message}");
    }
}
