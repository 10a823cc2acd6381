using Nakama;
using Orvat.Framework.Platforms;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Keeps the login's two tokens enciphered, so that the next run needs no new login.</summary>
public sealed class NakamaSession(IPersistentStorage persistentStorage) : INakamaSession
{
    private const string AuthTokenKey = "nakama.authToken";
    private const string RefreshTokenKey = "nakama.refreshToken";

    public ISession? NativeSession { get; private set; }

    public bool IsExpired => NativeSession?.HasExpired(Device.UtcNow) ?? true;

    public bool IsExpiredRefresh => NativeSession?.HasRefreshExpired(Device.UtcNow) ?? true;

    public bool TryRestore()
    {
        try
        {
            NativeSession = Session.Restore(persistentStorage.GetItem(AuthTokenKey), persistentStorage.GetItem(RefreshTokenKey));
        }
        catch (Exception exception)
        {
            // The message of the package's error can hold a part of the token.
            Log.Warning($"#NakamaSession# The kept login can't be read: {exception.GetType().Name}");
            NativeSession = null;
        }
        return NativeSession is not null;
    }

    public void UpdateSession(ISession? session)
    {
        NativeSession = session;
        persistentStorage.UpsertItem(AuthTokenKey, session?.AuthToken);
        persistentStorage.UpsertItem(RefreshTokenKey, session?.RefreshToken);
    }

    public void Clear() => UpdateSession(null);
}
