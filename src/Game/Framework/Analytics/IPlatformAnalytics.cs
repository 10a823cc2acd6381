namespace Orvat.Framework.Analytics;

/// <summary>The analytics that a platform brings along.</summary>
public interface IPlatformAnalytics
{
    bool IsEnabled { get; }

    /// <summary>Called on any thread.</summary>
    PlatformAnalyticsResult SendEvent(string name, IReadOnlyDictionary<string, object?> parameters);
}
