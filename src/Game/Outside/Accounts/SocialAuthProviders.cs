/*
 * Gives the sign-ins one shape for NakamaSocialAuth: the base class keeps the remembered state and
 * the rule for being signed in, and the subclasses supply the type, the remote switch, the linked
 * id and the sign-in itself. LoginAsync only fetches a token and remembers success; linking it to
 * the account is left to the caller, who must call Logout if that fails. State is kept per user
 * id, so it follows whoever is the current user.
 */
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>
/// Counts a player as signed in as long as this computer remembers it and the account still knows them. Where nothing is remembered the account decides.
/// </summary>
public abstract class NakamaSocialAuthProvider(SocialAuthServices services) : INakamaSocialAuthProvider
{
    public abstract SocialAuthProviderTypes Type { get; }

    public abstract bool IsSupported { get; }

    public bool IsLoggedIn
    {
        get
        {
            var isLinked = LinkedId.Length > 0;
            var isOnline = services.ServerReach.States.HasFlag(InternetStates.AvailableInternet);
            // Online, an account without the identity means signed out, whatever is remembered.
            // Offline, the memory or the service is enough. With a linked account and nothing
            // remembered the default is true, so the player counts as signed in; a remembered
            // false outweighs the link unless the service itself says otherwise.
            return (services.State.GetState(Type, defaultValue: isLinked) || IsServiceLoggedIn) && (isLinked || !isOnline);
        }
    }

    protected INakamaAccount Account => services.NakamaModule.Account;

    protected INakamaRemoteConfig RemoteConfig => services.RemoteConfig;

    /// <summary>What the account knows of the player there.</summary>
    protected abstract string LinkedId { get; }

    protected virtual bool IsServiceLoggedIn => false;

    public async Task<Result<string>> LoginAsync(CancellationToken cancellation)
    {
        var token = await SignInAsync(cancellation);
        Log.Info($"#{GetType().Name}# LoginAsync: {(token.Success ? "done" : token.Message)}");
        // This happens before the account is linked. Until then IsLoggedIn stays false online,
        // because LinkedId is still empty.
        if (token.Success)
            services.State.SetState(Type, true);
        return token;
    }

    /// <summary>The account keeps the identity.</summary>
    public void Logout()
    {
        // False is stored and not merely removed: with nothing remembered, the link that the
        // account keeps would count the player as signed in again.
        services.State.SetState(Type, false);
        SignOut();
    }

    protected abstract Task<Result<string>> SignInAsync(CancellationToken cancellation);

    /// <summary>
    /// Enough for a provider that has no session of its own to end, as with the player's code.
    /// </summary>
    protected virtual void SignOut()
    {
    }
}

/// <summary>What every provider needs.</summary>
public sealed record SocialAuthServices(INakamaModule NakamaModule, INakamaRemoteConfig RemoteConfig, ISocialAuthProviderState State, IServerReach ServerReach);

/// <summary>The player's own code, which needs no service of others.</summary>
public sealed class NakamaCustomSocialAuthProvider(SocialAuthServices services, PlayerCode code) : NakamaSocialAuthProvider(services)
{
    public override SocialAuthProviderTypes Type => SocialAuthProviderTypes.Custom;

    public override bool IsSupported => RemoteConfig.IsCustomAuthEnabled;

    protected override string LinkedId => Account.CustomId;

    /// <summary>
    /// Reading the value may draw a new code, if neither the account nor this computer has one.
    /// </summary>
    protected override Task<Result<string>> SignInAsync(CancellationToken cancellation) => Task.FromResult<Result<string>>(new SuccessResult<string>(code.Value));
}

public sealed class NakamaGoogleNativeSocialAuthProvider(SocialAuthServices services, INativeGoogleAuth google) : NakamaSocialAuthProvider(services)
{
    /// <summary>
    /// NakamaSocialAuth has no case for this type and treats it as Google in its default arms.
    /// </summary>
    public override SocialAuthProviderTypes Type => SocialAuthProviderTypes.GoogleNative;

    public override bool IsSupported => RemoteConfig.IsGoogleNativeAuthEnabled;

    protected override string LinkedId => Account.GoogleId;

    protected override bool IsServiceLoggedIn => google.IsLoggedIn;

    /// <summary>
    /// An empty token is how INativeGoogleAuth says that there is none, so it becomes a failure
    /// here, without a message.
    /// </summary>
    protected override async Task<Result<string>> SignInAsync(CancellationToken cancellation) =>
        await google.GetIdTokenAsync(cancellation) is { Length: > 0 } token ? new SuccessResult<string>(token) : new ErrorResult<string>();

    protected override void SignOut() => google.SignOut(revokeAccessToken: true);
}

public sealed class NakamaAppleIdSocialAuthProvider(SocialAuthServices services, IAppleAuthService apple) : NakamaSocialAuthProvider(services)
{
    public override SocialAuthProviderTypes Type => SocialAuthProviderTypes.Apple;

    public override bool IsSupported => RemoteConfig.IsAppleIdAuthEnabled;

    protected override string LinkedId => Account.AppleId;

    /// <summary>
    /// The quick way doesn't ask the player, so it goes first; the full login follows only if it
    /// fails.
    /// </summary>
    protected override async Task<Result<string>> SignInAsync(CancellationToken cancellation) =>
        await apple.QuickLoginAsync(cancellation) is { Success: true } quick ? quick : await apple.LoginAsync(cancellation);
}

public sealed class NakamaFacebookSocialAuthProvider(SocialAuthServices services, IFacebook facebook) : NakamaSocialAuthProvider(services)
{
    public override SocialAuthProviderTypes Type => SocialAuthProviderTypes.Facebook;

    public override bool IsSupported => RemoteConfig.IsFacebookAuthEnabled;

    protected override string LinkedId => Account.FacebookId;

    protected override bool IsServiceLoggedIn => facebook.IsLoggedIn;

    protected override Task<Result<string>> SignInAsync(CancellationToken cancellation) => facebook.LoginAsync(cancellation);

    protected override void SignOut() => facebook.Logout();
}
