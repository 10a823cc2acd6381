using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.ReturnReward;

/// <summary>A reward for coming back after a while.</summary>
public interface IReturnRewardSave
{
    /// <summary>In UTC.</summary>
    long LastSessionEndTicks { get; set; }

    bool NeedGiveReward { get; set; }
}

/// <summary>Books what is due to somebody who has been away.</summary>
public interface IReturnReward
{
    void GiveReward(out ITransaction[] transactions);
}

public interface IReturnRewardRemoteConfig
{
    bool IsReturnRewardEnable { get; }
}
