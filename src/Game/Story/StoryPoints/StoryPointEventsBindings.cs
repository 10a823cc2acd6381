using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.StoryPoints;

public static class StoryPointEventsBindings
{
    /// <summary>Binds the queue of what is shown in the story's places. It belongs to a container that outlives them.</summary>
    public static Container BindStoryPointEvents(this Container container, StoryPointEventsResourcesProvider resources)
    {
        container.Bind<StoryPointEventsResourcesProvider>().ToInstance(resources);
        container.BindAll<StoryPointEventsModule>();
        container.Bind<QuietMoment>();
        container.BindAll<UpdateHudStoryPointEventLocker>();
        return container;
    }
}
