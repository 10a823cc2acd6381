using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.WhatsNew.Impl;

/// <summary>There is news of the version that the player has now.</summary>
public sealed class ShowWhatsNewStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_WHATS_NEW;

    public IDataProvider? GetDataProvider() => null;
}

/// <summary>Has the news told after an update, until somebody has read it.</summary>
public sealed class WhatsNewStoryPointEventSender(
    Lazy<ILiveOpsActionLauncher> liveOpsActionLauncher, IStoryPointEvents storyPointEvents, IQuestsTimersDataProvider questsTimers,
    IQuestsDataController questsDataController, ISaveStateProvider saveStateProvider)
{
    /// <summary>While a tournament takes up the days before the next quest, the news waits for its end.</summary>
    public bool TrySendOnStart() =>
        saveStateProvider.GetSave().NeedShowWhatsNewDialog
        && (!liveOpsActionLauncher.Value.IsDailyTournamentActive || !questsDataController.HasQuestAfterLastCompleted(out var next) || questsTimers.IsQuestHasTimer(next))
        && TrySend();

    public bool TrySendAfterTournamentComplete() => TrySend();

    private bool TrySend()
    {
        if (!saveStateProvider.GetSave().NeedShowWhatsNewDialog
            || storyPointEvents.Any(waiting => waiting.StoryPointEventType == StoryPointEventType.SHOW_WHATS_NEW))
            return false;
        storyPointEvents.AddStoryPointEvent(new ShowWhatsNewStoryPointEvent(), true);
        return true;
    }
}
