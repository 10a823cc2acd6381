namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Shows what the live events have to tell, once the player has a free moment.</summary>
public interface ILiveOpsEventsActivator
{
    bool IsLiveOpsEventsRunning { get; }

    /// <summary>Whether a window or a lesson of theirs is about to open where the player is.</summary>
    bool NeedShowAnyActionWindow();
}
