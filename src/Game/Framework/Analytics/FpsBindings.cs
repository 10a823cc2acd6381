/*
 * Registers FpsDataProvider, whose constructor needs an IAnalyticsRemoteConfig.
 */
using Orvat.Framework.Analytics.Impl;

namespace Orvat.Framework.Analytics;

public static class FpsBindings
{
    public static void BindFpsDataProvider(this Container container) => container.BindAll<FpsDataProvider>();
}
