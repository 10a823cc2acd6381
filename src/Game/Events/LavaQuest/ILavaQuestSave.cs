namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>A run of won levels against other players.</summary>
public interface ILavaQuestSave
{
    int Progress { get; set; }

    bool IsPlayerLose { get; set; }

    float BotsLoseRate { get; set; }

    /// <summary>Whether the event is on, with or without a run.</summary>
    bool IsActive { get; set; }

    bool IsRewardReached { get; set; }

    bool IsRewardGiven { get; set; }

    bool IsStarted { get; set; }

    /// <summary>When the next run may start, in UTC.</summary>
    long CooldownEndTicks { get; set; }

    /// <summary>How many of the others are to be left at the end.</summary>
    int TargetBotsRest { get; set; }

    int VisiblePlayersCount { get; set; }

    string SessionAnalyticsId { get; set; }

    int AttemptNumber { get; set; }

    /// <summary>Ends the run and its cooldown.</summary>
    void ClearSave();

    /// <summary>Forgets how far a lost run came. That it was lost stays known, and the cooldown goes on.</summary>
    void ClearLostQuestData();

    /// <summary>Those who are still in; a copy.</summary>
    IEnumerable<string> GetPlayedOtherPlayersAvatars();

    void SetPlayedOtherPlayersAvatars(IEnumerable<string> avatars);
}
