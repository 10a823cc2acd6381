namespace Orvat.DeveVudodad.Nakama;

/// <summary>Where the game's server is, and how patient the game is with it. Without a host the game keeps a server of its own.</summary>
public interface INakamaRemoteConfig
{
    string Scheme { get; }

    string Host { get; }

    int Port { get; }

    /// <summary>Tells the server which program asks.</summary>
    string DefaultKey { get; }

    /// <summary>In milliseconds, as all delays here.</summary>
    int RetryBaseDelay { get; }

    int MaxRetries { get; }

    int DelayAfterFailedAuth { get; }

    /// <summary>In seconds, for one request.</summary>
    int Timeout { get; }

    int RetryLoginDelay { get; }

    int JoinToLeaderboardDelay { get; }

    bool IsGoogleAuthEnabled { get; }

    bool IsGoogleNativeAuthEnabled { get; }

    bool IsFacebookAuthEnabled { get; }

    bool IsAppleIdAuthEnabled { get; }

    bool IsCustomAuthEnabled { get; }

    string GoogleNativeWebClientId { get; }
}

public static class NakamaRemoteConfigExtensions
{
    /// <summary>
    /// Whether others play on the same server, so that the game's copy there is worth something. One that is reached over a wire that others can read is not used.
    /// </summary>
    public static bool IsServerShared(this INakamaRemoteConfig remoteConfig) =>
        remoteConfig.Host.Length > 0 && (remoteConfig.Scheme == Uri.UriSchemeHttps || remoteConfig.IsServerOnThisComputer());

    public static bool IsServerOnThisComputer(this INakamaRemoteConfig remoteConfig) => remoteConfig.Host is "localhost" or "127.0.0.1" or "::1";
}
