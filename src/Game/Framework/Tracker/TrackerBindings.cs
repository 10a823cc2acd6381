using Orvat.Framework.Tracker.Impl;

namespace Orvat.Framework.Tracker;

public static class TrackerBindings
{
    public static Container BindTracker(this Container container)
    {
        container.BindAll<TrackerResourcesProvider>();
        container.BindAll<TrackerModule>();
        return container;
    }
}
