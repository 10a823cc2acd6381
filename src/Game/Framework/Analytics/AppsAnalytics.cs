namespace Orvat.Analytics;

/// <summary>Takes records of what players do and sees that they reach our own collector.</summary>
public interface IOrvatAnalyticsService
{
    bool IsAnalyticsLogEnabled { get; set; }

    /// <param name="analyticsEvent">Any record; it is stored before the call returns.</param>
    /// <param name="analyticsEventData">What tells the event from others.</param>
    /// <param name="force">Whether to send it before the others.</param>
    void LogEvent(object analyticsEvent, AnalyticsEventData analyticsEventData, bool force);
}

/// <summary>Tells the advertisers' service which installation became a player.</summary>
public interface IAppsFlyerAnalyticsService
{
    bool IsAnalyticsLogEnabled { get; set; }

    void UpdateCustomerUserId();
}

/// <summary>Tells one event from all others.</summary>
public readonly record struct AnalyticsEventData(string? Guid, string? Id, string? Name)
{
    public const string UNKNOWN_VALUE = "unknown";
}
