/*
 * Signs players in and out by an outside identity, and moves this computer to another account when
 * that identity belongs to one. LoginByTypeAsync takes a token from the matching provider and
 * first links it to the present account; if that answers AlreadyExistsResult, it signs in to the
 * account behind the token instead. Switches by token and by device id both end in the private
 * SwitchAccount that takes two functions, one to log in and one for an identity nobody has. That
 * method compares user ids before and after, and answers SwitchAccountResult if the player has
 * changed and a plain SuccessResult if not.
 */
using Nakama;
using Orvat.Framework;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <inheritdoc cref="INakamaSocialAuth"/>
public sealed class NakamaSocialAuth(
    List<INakamaSocialAuthProvider> providers, INakamaModule nakamaModule, IServerReach serverReach, LoginId loginId, KnownCode code, IPersistentStorage persistentStorage,
    IPersistentDataPathManager pathManager, IUser user, ISaveStateProvider saveStateProvider) : INakamaSocialAuth
{
    private const string UserIdKey = "user_id";

    private INakamaClient Client => nakamaModule.ClientApi;

    private INakamaAccount Account => nakamaModule.Account;

    /// <summary>All zeros if the account names nobody.</summary>
    private Guid AccountUserId => new OrvatEmail(Account.Email).ToUserId();

    /// <summary>
    /// A provider that exists but is switched off counts as absent here, because FindProvider asks
    /// for both.
    /// </summary>
    public bool IsSupportedByType(SocialAuthProviderTypes type) => FindProvider(type) is not null;

    public bool IsLoggedInByType(SocialAuthProviderTypes type) => FindProvider(type)?.IsLoggedIn == true;

    /// <summary>
    /// Unlike IsLoggedInByType, this doesn't ask whether the provider is supported.
    /// </summary>
    public SocialAuthProviderTypes[] GetLoggedProviders() => [.. providers.Where(provider => provider.IsLoggedIn).Select(provider => provider.Type)];

    public async Task<IResult> LoginByTypeAsync(SocialAuthProviderTypes type, CancellationToken cancellation)
    {
        if (FindObstacle() is { } obstacle)
            return obstacle;
        if (FindProvider(type) is not { } provider)
            return RefuseProvider(type);
        if (provider.IsLoggedIn)
            return new ErrorResult("Provider is already logged in");
        // A successful login has already marked the provider as signed in, so the failures of
        // linking and switching below call Logout to take that back.
        var login = await provider.LoginAsync(cancellation);
        if (login.Failure)
            return new ErrorResult(login.Message);
        if (login.Data.Length == 0)
            return new ErrorResult("SocialTokenId is empty");
        var linked = await LinkAuth(type, login.Data, cancellation);
        if (linked.Success)
            return new SuccessResult("");
        // Any other trouble says nothing about another account.
        if (linked is not AlreadyExistsResult)
        {
            provider.Logout();
            return linked;
        }
        // The identity is taken, perhaps by this very account. Signing out keeps the link, so a
        // player who signs out and in again with the same identity comes through here; the user id
        // then turns out the same and the answer is a plain success.
        var switched = await SwitchAccountByTokenIdAsync(type, login.Data, cancellation);
        if (switched.Failure)
            provider.Logout();
        return switched;
    }

    /// <summary>
    /// May create an account for an unknown token, whereas SwitchAccountByTokenIdAsync answers
    /// AccountNotFoundResult for it.
    /// </summary>
    public Task<IResult> LoginAsync(SocialAuthProviderTypes type, string token, CancellationToken cancellation) => SwitchAccount(type, token, mayCreate: true, cancellation);

    public Task<IResult> SwitchAccountByTokenIdAsync(SocialAuthProviderTypes type, string token, CancellationToken cancellation) =>
        SwitchAccount(type, token, mayCreate: false, cancellation);

    public async Task<IResult> LogoutByTypeAsync(SocialAuthProviderTypes type, CancellationToken cancellation)
    {
        if (FindObstacle() is { } obstacle)
            return obstacle;
        if (FindProvider(type) is not { } provider)
            return RefuseProvider(type);
        provider.Logout();
        // The account can still be reached through another provider or through this device's id,
        // so the player stays in it.
        if (providers.Exists(other => other is { IsSupported: true, IsLoggedIn: true }) || Account.CheckLinkDeviceId(loginId.Value))
            return new SuccessResult("");
        // The code is cleared before the switch, so the former one is kept here for putting back.
        var formerCode = code.Value;
        if (type == SocialAuthProviderTypes.Custom)
            code.Value = "";
        // No way into the present account is left, so this looks for the account that belongs to
        // the device, without creating one. If there is none, StayHere links the device to the
        // present account and the player remains.
        var result = await SwitchAccount(() => Client.AuthenticateWithDeviceIdAsync(loginId.Value, false, cancellation), StayHere, cancellation);
        // Who stays needs it for the next login.
        if (result.Failure)
            code.Value = formerCode;
        return result;

        async Task<IResult> StayHere(IResult answer)
        {
            await Client.LinkDeviceAsync(loginId.Value, cancellation);
            return new SuccessResult("");
        }
    }

    private static ErrorResult RefuseProvider(SocialAuthProviderTypes type) => new($"Provider {type} not found or not supported");

    private static void WriteLine(string message) => Log.Info($"#NakamaSocialAuth# {message}");

    /// <summary>
    /// Null both for a type that has no provider and for one whose provider isn't supported at the
    /// moment.
    /// </summary>
    private INakamaSocialAuthProvider? FindProvider(SocialAuthProviderTypes type) => providers.Find(provider => provider.Type == type && provider.IsSupported);

    /// <summary>
    /// Null means that the way is clear. Missing internet is reported before a missing login, so
    /// the caller can tell the player about the connection. It reads the known state and does no
    /// check of its own.
    /// </summary>
    private ErrorResult? FindObstacle() =>
        !serverReach.States.HasFlag(InternetStates.AvailableInternet) ? new InternetUnavailableErrorResult()
        : !nakamaModule.IsAuthenticated ? new ErrorResult()
        : null;

    private async Task<IResult> SwitchAccount(SocialAuthProviderTypes type, string token, bool mayCreate, CancellationToken cancellation)
    {
        // The answer for an unknown identity carries type and token, so that SaveProgressWindow
        // can offer a new account and call LoginAsync with the same ones.
        var switched = await SwitchAccount(
            () => AuthenticateAsync(type, token, mayCreate, cancellation), answer => Task.FromResult<IResult>(new AccountNotFoundResult(type, token, answer)), cancellation);
        // PlayerCode falls back on this value when the account has no CustomId, so it changes only
        // after a successful sign-in with a code.
        if (switched.Success && type == SocialAuthProviderTypes.Custom)
            code.Value = token;
        return switched;
    }

    private Task<Result<INakamaSession>> AuthenticateAsync(SocialAuthProviderTypes type, string token, bool mayCreate, CancellationToken cancellation) => type switch
    {
        SocialAuthProviderTypes.Custom => Client.AuthenticateWithCustomAsync(token, mayCreate, cancellation),
        SocialAuthProviderTypes.Facebook => Client.AuthenticateWithFacebookAsync(token, mayCreate, cancellation),
        SocialAuthProviderTypes.Apple => Client.AuthenticateWithAppleAsync(token, mayCreate, cancellation),
        _ => Client.AuthenticateWithGoogleAsync(token, mayCreate, cancellation),
    };

    /// <summary>Other computers find the account by that identity from now on. One that belongs to somebody already is refused.</summary>
    private async Task<IResult> LinkAuth(SocialAuthProviderTypes type, string token, CancellationToken cancellation)
    {
        // GoogleNative has no arm of its own and falls to the Google one, here and in the other
        // two switches over the type. A new type would silently do the same until it gets its arm.
        var known = type switch
        {
            SocialAuthProviderTypes.Custom => Account.CustomId,
            SocialAuthProviderTypes.Facebook => Account.FacebookId,
            SocialAuthProviderTypes.Apple => Account.AppleId,
            _ => Account.GoogleId,
        };
        // An account holds one identity of a kind here. The server isn't asked; the answer is made
        // up to look like its refusal, which sends LoginByTypeAsync on to the switch.
        if (known.Length > 0)
            return new AlreadyExistsResult("Account is already linked", 409, 0);
        // Read before linking, since they are written back afterwards. A missing name or picture
        // becomes an empty text.
        var (name, avatar) = (Account.UserDisplayedName ?? "", Account.UserAvatarUrl ?? "");
        var linked = await (type switch
        {
            SocialAuthProviderTypes.Custom => Client.LinkCustomAsync(token, cancellation),
            SocialAuthProviderTypes.Facebook => Client.LinkFacebookAsync(token, cancellation),
            SocialAuthProviderTypes.Apple => Client.LinkAppleAsync(token, cancellation),
            _ => Client.LinkGoogleAsync(token, cancellation),
        });
        WriteLine($"LinkAuth: {type}, {(linked.Success ? "done" : linked.Message)}");
        if (linked.Failure)
            return linked;
        // A service may have put its own name and picture there.
        await Client.UpdateAccountAsync(name, avatar, cancellation);
        // Providers judge by the ids in Account whether they are signed in, so the account is
        // loaded again to show the new link.
        await Client.GetAccountAsync(cancellation);
        return linked;
    }

    /// <summary>Whatever goes wrong on the way leads back to the former login.</summary>
    private async Task<IResult> SwitchAccount(Func<Task<Result<INakamaSession>>> logIn, Func<IResult, Task<IResult>> onNotFound, CancellationToken cancellation)
    {
        if (FindObstacle() is { } obstacle)
            return obstacle;
        // Both must be read before logIn, because Account and Session will then speak of the new
        // login. The id serves to notice a change of player, the session to go back.
        var (formerUserId, formerSession) = (AccountUserId, nakamaModule.Session.NativeSession);
        var login = await logIn();
        if (login is NotFoundResult<INakamaSession>)
            return await onNotFound(login);
        var account = login.Success ? await Client.GetAccountAsync(cancellation) : null;
        // Holds for a failed login, where account is null, as well as for an account that couldn't
        // be loaded. The message comes from whichever of the two failed last.
        if (account is not { Success: true })
        {
            await GoBack(formerSession, cancellation);
            return new ErrorResult((account ?? (IResult)login).Message);
        }
        // Two accounts that name nobody would both give the empty id and look like the same
        // player, so that id doesn't count as a match.
        if (AccountUserId == formerUserId && formerUserId != Guid.Empty)
            return new SuccessResult("");
        // An account that names nobody gets a fresh id, which the email link below then records.
        // SetUserId has to come first, because the link reads the email and password from
        // user.UserData.
        var newUserId = AccountUserId == Guid.Empty ? Device.NewId() : AccountUserId;
        SetUserId($"{newUserId}");
        // The password that the account had is known to the computer that it came from.
        await Client.LinkEmailAsync(user.UserData.Email, user.UserData.Password, cancellation);
        WriteLine("Successfully switched account");
        return new SwitchAccountResult($"{formerUserId}", $"{newUserId}");
    }

    private async Task GoBack(ISession? formerSession, CancellationToken cancellation)
    {
        // The session goes back first, so that the reload fetches the former account and not the
        // one just tried.
        nakamaModule.Session.UpdateSession(formerSession);
        await Client.GetAccountAsync(cancellation);
    }

    /// <summary>
    /// Storage, path metadata and the user in memory must agree on the id, so they are changed
    /// together.
    /// </summary>
    private void SetUserId(string userId)
    {
        // The game that is still open must not land in the other player's files.
        saveStateProvider.StopWriting();
        persistentStorage.UpsertItem(UserIdKey, userId);
        pathManager.SaveMetadata(userId);
        user.SetUserId(userId);
    }
}
