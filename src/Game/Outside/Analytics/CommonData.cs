using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>What every event tells: who plays, on what, and how far they are.</summary>
/// <param name="Id">Events are numbered for each player.</param>
/// <param name="Cohort">When the game was installed.</param>
/// <param name="VersionFix">Of the content.</param>
/// <param name="Lives">"inf" while they don't count.</param>
/// <param name="UserPayments">In dollars.</param>
public sealed record CommonData(
    string DeviceType, string Device, long Id, DateTime Cohort, string Version, string VersionFix,
    [OneOf("ios", "google play", "amazon", "uwp", "mac", "rustore")] string Platform,
    Guid SaveGuid, Guid UserGuid, string OsVersion, Guid EventGuid, DateTime EventTime, int LevelsPassed, string Chapter, string AbCohort, string Lives,
    int TotalHard, float UserPayments, string FirstVersion, string Country, int TotalSession, string BuildType, string PayerCohort, string FeatureTags,
    int TotalPlaySeconds, string SessionGuid, string RemoteConfigHash, string GameTweaksHash, [Key("m3_segment")] string M3Segment, Guid TechSessionId,
    string IsSuperColorOrb, string WinStreakLevel) : AnalyticsRecord
{
    /// <summary>Whether the event happened before the game was complete.</summary>
    public bool IsStart { get; init; }
}

/// <summary>An event of which no more is known than its name.</summary>
public record GenericEvent(string Event, CommonData? CommonData) : AnalyticsRecord;

/// <summary>All that our own collector gets of an event.</summary>
public sealed record AnyEvent(string Event, CommonData? CommonData, EventData? EventData) : GenericEvent(Event, CommonData);
