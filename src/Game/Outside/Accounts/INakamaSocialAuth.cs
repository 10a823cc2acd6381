using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>Ways into an account that work on any computer. Saves and analytics keep names and numbers.</summary>
public enum SocialAuthProviderTypes
{
    /// <summary>The player's own code.</summary>
    Custom = 0,
    Facebook = 1,
    Google = 2,
    GoogleNative = 3,
    Apple = 4,
}

/// <summary>
/// Ties the player's account to an identity that they have elsewhere, and brings them to the account that it belongs to. After a <see cref="SwitchAccountResult"/>
/// the game must begin anew.
/// </summary>
public interface INakamaSocialAuth
{
    bool IsSupportedByType(SocialAuthProviderTypes type);

    bool IsLoggedInByType(SocialAuthProviderTypes type);

    /// <summary>Begins a new account with an identity that had none, and goes on there.</summary>
    Task<IResult> LoginAsync(SocialAuthProviderTypes type, string token, CancellationToken cancellation = default);

    Task<IResult> LoginByTypeAsync(SocialAuthProviderTypes type, CancellationToken cancellation = default);

    /// <summary>To the account of that identity, which must be there: an <see cref="AccountNotFoundResult"/> leaves everything as it was.</summary>
    Task<IResult> SwitchAccountByTokenIdAsync(SocialAuthProviderTypes type, string token, CancellationToken cancellation = default);

    /// <summary>Back to the account of this computer.</summary>
    Task<IResult> LogoutByTypeAsync(SocialAuthProviderTypes type, CancellationToken cancellation = default);

    SocialAuthProviderTypes[] GetLoggedProviders();
}

/// <summary>One of the ways.</summary>
public interface INakamaSocialAuthProvider
{
    SocialAuthProviderTypes Type { get; }

    /// <summary>Whether this build may use it.</summary>
    bool IsSupported { get; }

    bool IsLoggedIn { get; }

    /// <summary>Answers what opens the account.</summary>
    Task<Result<string>> LoginAsync(CancellationToken cancellation);

    void Logout();
}

/// <summary>Remembers for each player with whom they signed in here.</summary>
public interface ISocialAuthProviderState
{
    void SetState(SocialAuthProviderTypes type, bool value);

    bool GetState(SocialAuthProviderTypes type, bool defaultValue);

    void ResetByUserId(string userId);
}

/// <summary>This computer plays in another account from now on.</summary>
public sealed class SwitchAccountResult(string currentUserId, string newUserId) : SuccessResult("")
{
    public string CurrentUserId { get; } = currentUserId;

    public string NewUserId { get; } = newUserId;
}

/// <summary>Nobody plays with that identity. It opens an account, so no message tells it.</summary>
public sealed class AccountNotFoundResult(SocialAuthProviderTypes type, string token, IResult answer)
    : ErrorResult($"Account not found for {type} token [..]", answer.StatusCode, answer.GrpcCode)
{
    public SocialAuthProviderTypes Type { get; } = type;

    public string Token { get; } = token;
}
