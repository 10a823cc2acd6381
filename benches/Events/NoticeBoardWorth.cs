using Engine;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.Tokens;

namespace Bench;

/// <summary>Of somebody who reads all notices of a day. Those that bring a life back or double a level's crystals don't count.</summary>
internal sealed class NoticeBoardWorth : IEventWorth
{
    public string Name => "notice board";

    public double GetWeek()
    {
        var chest = new CohortBalanceLoader<DailyAdChestBalance>(() => Read("ads/chest"), "").GetBalance("default")!;
        var tile = new CohortBalanceLoader<BankAdBalance>(() => Read("ads/bank"), "").GetBalance("default")!;
        return 7 * (chest.ViewsPerDay * OfOne(chest.Rewards) + tile.ViewsPerDay * OfOne(tile.Rewards));
    }

    private static string Read(string id) => Assets.Load<TextAsset>(id)!.Text;

    private static double OfOne(IEnumerable<AdReward> rewards) =>
        rewards.Sum(reward => reward.Probability * EventWorths.Of([new TokenAmountById((int)reward.RewardId, reward.RewardAmount)]));
}
