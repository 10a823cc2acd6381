using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.WhatsNew.Impl;

/// <summary>Spares testers an update.</summary>
public sealed class WhatsNewCheatsPart(IStoryPointEvents storyPointEvents) : BaseCheatsPartGeneric<WhatsNewStoryPointEventSender>
{
    [Cheat("Show WhatsNew window in City Scene", "System/SystemMessages")]
    public void ShowWhatsNewWindow()
    {
        storyPointEvents.AddStoryPointEvent(new ShowWhatsNewStoryPointEvent(), true);
        // Or it waits for the next visit if this one had its windows.
        storyPointEvents.BeginVisit();
        storyPointEvents.RunStoryPointEventsForcefully(false);
    }
}
