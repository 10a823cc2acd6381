using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>The sign-in with Google that comes with a telephone.</summary>
public interface INativeGoogleAuth
{
    bool IsLoggedIn { get; }

    /// <summary>Empty if there is none to be had.</summary>
    Task<string> GetIdTokenAsync(CancellationToken cancellation);

    void SignOut(bool revokeAccessToken);
}

/// <summary>Signs in with an Apple ID.</summary>
public interface IAppleAuthService
{
    void Initialize();

    Task<Result<string>> LoginAsync(CancellationToken cancellation);

    /// <summary>Without asking the player.</summary>
    Task<Result<string>> QuickLoginAsync(CancellationToken cancellation);
}

/// <summary>For a computer, which has no such sign-in.</summary>
public sealed class FakeNativeGoogleAuth : INativeGoogleAuth
{
    public bool IsLoggedIn => false;

    public async Task<string> GetIdTokenAsync(CancellationToken cancellation)
    {
        Log.Warning("#FakeNativeGoogleAuth# Google Sign-In available only on Android device.");
        await Wait.NextUpdate(cancellation);
        return "";
    }

    public void SignOut(bool revokeAccessToken)
    {
    }
}

/// <inheritdoc cref="FakeNativeGoogleAuth"/>
public sealed class FakeAppleAuthService : IAppleAuthService
{
    public void Initialize()
    {
    }

    public Task<Result<string>> LoginAsync(CancellationToken cancellation) =>
        Task.FromResult<Result<string>>(new ErrorResult<string>("Apple login not supported on this platform"));

    public Task<Result<string>> QuickLoginAsync(CancellationToken cancellation) => LoginAsync(cancellation);
}
