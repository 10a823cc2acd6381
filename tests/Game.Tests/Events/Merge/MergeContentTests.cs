using Orvat.DeveVudodad.Merge;

namespace Game.Tests.Merges;

public sealed class MergeContentTests : HostTest
{
    private static readonly MergeResourcesProvider Resources = Assets.Load<MergeResourcesProvider>("merge/resources")!;

    [Fact]
    public void EverySeasonHasAShelfForEachThing()
    {
        for (var month = 1; month <= 12; month++)
        {
            var season = Assets.Load<MergeSkinsProvider>(Resources.MergeSkinsProvider.AssetId)!.GetSkinByMonth(month)!;
            Assert.True(season.MergeCollectionResources.Count >= 3);
            Assert.Equal(Enumerable.Range(0, season.MergeCollectionResources.Count), season.MergeCollectionResources.Select(things => things.Id));
            Assert.Equal(season.MergeCollectionResources.Select(things => things.Id), season.CollectionWindowResources.Select(shelf => shelf.Id));
        }
    }

    /// <summary>One merge never passes two rewards.</summary>
    [Fact]
    public void TheLadderRisesByAFifth()
    {
        var balances = Assets.Load<MergeConfigProvider>(Resources.MergeConfigProvider.AssetId)!;
        foreach (var name in new[] { "default", "test" })
        {
            var balance = balances.Configs[name].Read()!;
            Assert.All(balance.RewardsByPoints.Zip(balance.RewardsByPoints.Skip(1)), pair => Assert.True(pair.Second.Points * 5 >= pair.First.Points * 6));
            Assert.Equal(balance.TokenRates.OrderByDescending(rate => rate.Amount), balance.TokenRates);
        }
    }
}
