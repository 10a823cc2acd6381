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
        var resources = Assets.Load<AdsResourcesProvider>("ads/resources")!;
        var (chest, tile) = (resources.ChestBalance.Read()!["default"], resources.BankBalance.Read()!["default"]);
        return 7 * (chest.ViewsPerDay * OfOne(chest.Rewards) + tile.ViewsPerDay * OfOne(tile.Rewards));
    }

    private static double OfOne(IEnumerable<AdReward> rewards) =>
        rewards.Sum(reward => reward.Probability * EventWorths.Of([new TokenAmountById((int)reward.RewardId, reward.RewardAmount)]));
}
