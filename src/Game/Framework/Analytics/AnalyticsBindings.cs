/*
 * Registers analytics classes in the container, one extension method for each feature.
 */
using Orvat.Framework.Analytics.Impl;

namespace Orvat.Framework.Analytics;

public static class AnalyticsLoggerBindings
{
    public static void BindAnalyticsLogger(this Container container)
    {
        if (!container.HasBinding<IPlatformAnalytics>())
            container.Bind<IPlatformAnalytics>().To<NoPlatformAnalytics>();
        container.BindAll<AnalyticsLogger>();
    }
}

public static class FpsBindings
{
    public static void BindFpsDataProvider(this Container container) => container.BindAll<FpsDataProvider>();
}

public static class FirstSessionBindings
{
    /// <summary>Made at the start, before anything can leave the marker.</summary>
    public static void BindFirstSession(this Container container) => container.BindAll<FirstSessionDataProvider>().NonLazy();
}
