namespace Orvat.Analytics;

/// <summary>Tells one event from all others.</summary>
public readonly record struct AnalyticsEventData(string? Guid, string? Id, string? Name)
{
    public const string UNKNOWN_VALUE = "unknown";
}
