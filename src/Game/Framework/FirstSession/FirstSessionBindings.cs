using Orvat.Framework.Analytics.Impl;

namespace Orvat.Framework.Analytics;

public static class FirstSessionBindings
{
    /// <summary>Made at the start, before anything can leave the marker.</summary>
    public static void BindFirstSession(this Container container) => container.BindAll<FirstSessionDataProvider>().NonLazy();
}
