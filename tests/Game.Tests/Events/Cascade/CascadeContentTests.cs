using Game.Tests.LiveOps;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Cascades.Impl;

namespace Game.Tests.Cascades;

public sealed class CascadeContentTests : HostTest
{
    [Fact]
    public void EveryLadderLeadsUpToWhatItPromises()
    {
        var cascades = Assets.Load<CascadeResourcesProvider>("live-ops/cascades")!;
        Assert.All(Calendars.Find("cascades"), action => Assert.NotNull(cascades.GetResources(action.ActionId)));
        foreach (var resources in cascades.Resources)
            foreach (var document in resources.Configs.Values)
            {
                var config = document.Read()!;
                Assert.Equal(CascadeGoal.DestroyTarget, config.Goal);
                Assert.True(config.Steps.Length > 1 && config.Steps.Zip(config.Steps.Skip(1)).All(pair => pair.First.Target < pair.Second.Target));
                Assert.Contains(config.Steps[^1].Rewards, reward => reward.TokenId == config.FinalReward!.TokenId && reward.Amount == config.FinalReward.Amount);
            }
    }
}
