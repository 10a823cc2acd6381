/*
 * Values one run of the merge event and multiplies it by the runs a week of all active entries
 * together.
 */
using Engine;
using Orvat.DeveVudodad.Merge;

namespace Bench;

internal sealed class MergeWorth : IEventWorth
{
    public string Name => "Swap Market";

    /// <summary>Who wins that much has parcels to spare when all shelves are full.</summary>
    public double GetWeek()
    {
        var resources = Assets.Load<MergeResourcesProvider>("merge/resources")!;
        var balance = Assets.Load<MergeConfigProvider>(resources.MergeConfigProvider.AssetId)!.Configs["default"].Read()!;
        // Rewards of other types are filtered out before Token is read. The reward of the first
        // token rate is added once, whatever the number of spare parcels.
        var rewards = balance.RewardsByPoints.Select(step => step.Reward).Concat(balance.CompleteRewards)
            .Where(reward => reward.RewardType == MergeMilestoneRewardType.Token).Select(reward => reward.Token).Append(balance.TokenRates[0].Reward);
        return EventWorths.Of(rewards) * EventWorths.FindEntries("merge").Sum(EventWorths.CountRunsAWeek);
    }
}
