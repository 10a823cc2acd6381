/*
 * Adds a full week of gifts to seven days' share of the month's gifts: 280 coins over a
 * MonthLength of 28 give 70.
 */
using Engine;
using Orvat.DeveVudodad.DailyReward;

namespace Bench;

/// <summary>Of somebody who comes home every day.</summary>
internal sealed class DailyRewardWorth : IEventWorth
{
    public string Name => "gift of the day";

    public double GetWeek()
    {
        var config = RecordJson.Read<DailyRewardConfig>(Assets.Load<TextAsset>("daily-reward/gifts")!.Text);
        return EventWorths.Of(config.WeekRewards.SelectMany(day => day.Rewards)) + EventWorths.Of(config.MonthRewards.SelectMany(day => day.Rewards)) * 7 / config.MonthLength;
    }
}
