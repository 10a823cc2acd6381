namespace Orvat.Framework.Analytics;

/// <summary>The analytics that a platform brings along.</summary>
public interface IPlatformAnalytics
{
    bool IsEnabled { get; }

    /// <summary>Called on any thread.</summary>
    PlatformAnalyticsResult SendEvent(string name, IReadOnlyDictionary<string, object?> parameters);
}

public enum PlatformAnalyticsResult
{
    Ok,
    NotInitialized,
    AnalyticsDisabled,
    TooManyRequests,
    InvalidData,
}

public interface IAnalyticsRemoteConfig
{
    /// <summary>Absent counts as off.</summary>
    bool? IsFpsMeasurementEnabled { get; }
}

public interface IGameTimeChecker
{
    /// <summary>Seconds played over all sessions.</summary>
    int TotalSecondsTime { get; set; }
}
