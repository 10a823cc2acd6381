using Orvat.Framework;
using Orvat.HollinOfUsko.Analytics;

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

/// <summary>Signs in with Facebook, whose advertisers may hear of purchases.</summary>
public interface IFacebook
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    void Initialize();

    /// <summary>Answers the access token.</summary>
    Task<Result<string>> LoginAsync(CancellationToken cancellation);

    void Logout();

    void LogPurchase(double amount, string currency, IReadOnlyDictionary<string, object> parameters);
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

/// <inheritdoc cref="FakeNativeGoogleAuth"/>
/// <remarks>Testers read in their journal what would be told. Without one nobody hears of it, and it never gets ready.</remarks>
public sealed class FacebookFake(EventJournal? journal) : IFacebook
{
    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => false;

    public void Initialize() => IsInitialized = journal is not null;

    public Task<Result<string>> LoginAsync(CancellationToken cancellation) => Task.FromResult<Result<string>>(new ErrorResult<string>("Facebook login failed"));

    public void Logout()
    {
    }

    public void LogPurchase(double amount, string currency, IReadOnlyDictionary<string, object> parameters) => journal?.LogPurchase(amount, currency, parameters);
}

public static class FacebookDiContainerExtensions
{
    public static Container BindFacebook(this Container container)
    {
        container.Bind<IFacebook>().ToMethod(services => new FacebookFake(services.TryResolve<EventJournal>(out var journal) ? journal : null));
        return container;
    }
}
