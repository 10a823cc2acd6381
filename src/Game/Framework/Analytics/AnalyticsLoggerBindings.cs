/*
 * Binds the error logger, with a fallback for platforms that have no analytics bound before this
 * call.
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
