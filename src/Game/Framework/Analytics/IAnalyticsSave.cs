namespace Orvat.Framework.Analytics;

/// <summary>The analytics' own bookkeeping.</summary>
public interface IAnalyticsSave
{
    /// <summary>Local time with its offset, as in 2024-05-01T09:30:00+02:00.</summary>
    string InstallationTime { get; set; }

    long LastEventId { get; set; }

    string SaveGuid { get; set; }

    /// <summary>Empty before the first session.</summary>
    string CurrentSessionGuid { get; set; }

    /// <summary>In seconds.</summary>
    int CurrentSessionTime { get; set; }

    int SessionsCount { get; set; }

    /// <summary>Ticks of the device's local time.</summary>
    long LastActivityTime { get; set; }

    bool IsFirstStartLogged { get; set; }

    string CountryCode { get; set; }

    /// <summary>Over all sessions.</summary>
    int TotalSeconds { get; set; }

    string Chapter { get; set; }

    string CurrentRemoteConfigHash { get; set; }

    int LevelPassed { get; set; }

    bool IsMapOpenFirstLogged { get; set; }

    int SettlementLevel { get; set; }

    bool IsIntroStartLogged { get; set; }

    bool IsPPayer794Logged { get; set; }

    bool IsPPayer796Logged { get; set; }

    bool IsPPayer798Logged { get; set; }

    /// <summary>What the server last said of this player, as JSON.</summary>
    string LastUssState { get; }

    bool WasRemoteConfigHashInPast(string hash);

    /// <summary>To be called once for each hash.</summary>
    void SaveRemoteConfigHash(string hash);

    bool HasLoggedTweaksHash(string hash);

    /// <summary>To be called once for each hash.</summary>
    void AddLoggedTweaksHash(string hash);
}
