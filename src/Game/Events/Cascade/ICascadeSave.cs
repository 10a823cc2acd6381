namespace Orvat.DeveVudodad.Cascades;

/// <summary>Points collected in levels, and the rewards they gave.</summary>
public interface ICascadeSave
{
    int Collected { get; set; }

    /// <summary>Points that the event's window has not shown yet.</summary>
    int AddToCollectedInWindow { get; set; }

    bool WasTutorialShown { get; set; }

    /// <summary>The last reward that the player saw ready to take; -1 if none.</summary>
    int LastViewedRewardIndex { get; set; }

    IEnumerable<int> GivenRewards { get; }

    bool IsRewardGiven(int rewardId);

    void SetRewardGiven(int rewardId);

    /// <summary>For the next event. The tutorial stays seen.</summary>
    void Clear();
}
