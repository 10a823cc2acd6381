namespace Orvat.DeveVudodad.ReturnReward;

/// <summary>A reward for coming back after a while.</summary>
public interface IReturnRewardSave
{
    /// <summary>In UTC.</summary>
    long LastSessionEndTicks { get; set; }

    bool NeedGiveReward { get; set; }
}
