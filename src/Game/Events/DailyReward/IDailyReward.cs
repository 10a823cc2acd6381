using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.DailyReward;

/// <summary>A gift for each day on which the player comes home, and a chest now and then. Who stays away misses nothing and goes on where they were.</summary>
public interface IDailyReward
{
    IAssetReference<SceneObject> WindowReference { get; }

    DailyRewardState GetState();

    /// <summary>Gives today's gift to the player, if it is still there. What is seen of it is up to the caller.</summary>
    IReadOnlyList<ITransaction> GiveWeekReward();

    /// <summary>The same for the chest that today brings, if it brings one.</summary>
    IReadOnlyList<ITransaction> GiveMonthReward();
}

public interface IDailyRewardRemoteConfig
{
    bool IsDailyRewardEnable { get; }
}

/// <summary>Both tracks as they stand now.</summary>
public sealed record DailyRewardState(DailyRewardConfig Config, DailyRewardsProgress MonthRewardsProgress, DailyRewardsProgress WeekRewardsProgress);

/// <param name="LastRewardProgress">Days whose gift the player has.</param>
/// <param name="NeedGiveNewReward">Whether today's is still to come.</param>
public sealed record DailyRewardsProgress(int LastRewardProgress, bool NeedGiveNewReward)
{
    /// <summary>Days whose gift the player has once today's is taken.</summary>
    public int Today => NeedGiveNewReward ? LastRewardProgress + 1 : LastRewardProgress;
}
