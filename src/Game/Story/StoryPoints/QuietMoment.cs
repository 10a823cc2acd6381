using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Tells whether the game may ask for something of its own: not while the player is about to play, or has something else to see.</summary>
public sealed class QuietMoment(
    IStoryPointEvents storyPointEvents, ILevelSelectors levelSelectors, ILiveOpsEventsActivator liveOpsEventsActivator, IViewStack viewStack)
{
    private static readonly StoryPointEventType[] MoreImportant =
    [
        StoryPointEventType.SHOW_PURCHSE_CONFIRM, StoryPointEventType.SHOW_USER_PROFILE_TUTORIAL, StoryPointEventType.SHOW_SETTLEMENT_OPEN_SCENE_TUTORIAL,
        StoryPointEventType.SHOW_SETTLEMENT_RESET_LEVEL_PROGRESS_WINDOW, StoryPointEventType.SHOW_CHAMPIONS_TOURNAMENT_CUTSCENE, StoryPointEventType.SHOW_RATE_US,
    ];

    /// <summary>Whether the player has not begun anything, such as the way to a level.</summary>
    public bool IsPlayerFree => viewStack.CurrentGuiItem.CurrentValue is null && levelSelectors.CurrentSelectedLevelGoal.Value is null;

    public bool IsThere(params ReadOnlySpan<StoryPointEventType> moreImportant)
    {
        foreach (var type in moreImportant)
            if (storyPointEvents.IsEventTypeInQueue(type))
                return false;
        return IsPlayerFree && !liveOpsEventsActivator.NeedShowAnyActionWindow() && !MoreImportant.Any(storyPointEvents.IsEventTypeInQueue);
    }
}
