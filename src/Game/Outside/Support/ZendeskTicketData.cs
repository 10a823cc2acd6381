using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>The desk and analytics know the names.</summary>
public enum ZendeskTicketType
{
    unknown = -1,
    issue = 0,
    crash_report = 1,
    remote_content = 2,
    sync_service = 3,
    sync_service_bad_time = 4,
    sync_service_icloud = 5,
    save_recovery = 6,
    account_deletion = 7,
}

/// <summary>By what support sorts a letter.</summary>
/// <param name="PayerStatus">Empty for those who paid.</param>
public sealed record ZendeskTicketData(
    ZendeskTicketType TicketType, string ApplicationVersion, string DeviceTag, string OsVersion, string StoreTag, string DeviceModel, string UserCohort, string Language,
    string RegionCode, string PayerStatus)
{
    public IReadOnlyList<string> GetTags() =>
    [
        ApplicationVersion, DeviceTag, OsVersion, StoreTag, DeviceModel, UserCohort, Language, RegionCode, $"{TicketType}", .. PayerStatus.Length > 0 ? [PayerStatus] : Array.Empty<string>(),
    ];

    public string ToOltpAnalytics() => string.Join(':', GetTags());

    public string ToFirebaseAnalytics() => string.Join(':', GetTags().Take(5));
}

/// <summary>A letter has gone to support.</summary>
/// <param name="ShortTags">Those that don't tell of the player.</param>
public sealed record ZendeskTicketSignal(string IssueType, string Tags, string ShortTags);

[Event("zendesk_ticket", Firebase = "issue_type tags!")]
public sealed record ZendeskTicket(string IssueType, string Tags, [FirebaseOnly, Key("tags")] string ShortTags) : EventData;
