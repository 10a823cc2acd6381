namespace Orvat.Framework.Analytics.Impl;

/// <summary>For platforms without analytics of their own.</summary>
public sealed class NoPlatformAnalytics : IPlatformAnalytics
{
    public bool IsEnabled => false;

    public PlatformAnalyticsResult SendEvent(string name, IReadOnlyDictionary<string, object?> parameters) =>
        PlatformAnalyticsResult.AnalyticsDisabled;
}
