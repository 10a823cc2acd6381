/*
 * Turns the streak's random rewards into an expected worth for each level won, averaged over the
 * pools.
 */
using Engine;
using Orvat.DeveVudodad.QuestsStreak.Impl;

namespace Bench;

/// <summary>Of goals that all come without a lost level.</summary>
internal sealed class QuestStreakWorth : IEventWorth
{
    public string Name => "quest streak";

    public double GetWeek()
    {
        var config = Assets.Load<QuestStreakConfigProvider>("quest-streak/balances")!.Configs["default"].Read()!;
        return EventWorths.LevelsAWeek * config.RewardsVariantsByLevelsCount.Average(pool =>
        {
            var rewards = config.Rewards.Where(reward => pool.RewardsVariants.Contains(reward.RewardId)).ToList();
            // Drop rates are weights and need not add up to 1: rates 1 and 3 for worths 100 and 20
            // give 160 / 4 = 40, and 8 a level if the shortest streak is 5 levels.
            return rewards.Sum(reward => reward.DropRate * EventWorths.Of([reward.Token!])) / rewards.Sum(reward => reward.DropRate) / pool.LevelsCount.Min();
        });
    }
}
