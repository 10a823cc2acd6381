using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Cascades.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;
using Orvat.DeveVudodad.Offers.Impl;

namespace Game.Tests.LiveOps;

/// <summary>Reads every calendar that the game has, and what its events need.</summary>
public sealed class CalendarContentTests : HostTest
{
    [Fact]
    public void EveryEventCanRun()
    {
        var cascades = Assets.Load<CascadeResourcesProvider>("live-ops/cascades")!;
        var offers = Assets.Load<OfferResourcesProvider>("live-ops/offers")!;
        foreach (var (name, reference) in Assets.Load<LiveOpsConfigsProvider>("live-ops/calendars")!.Configs)
        {
            var calendar = RecordJson.Read<LiveOpsConfig>(Assets.Load<TextAsset>(reference.AssetId)!.Text);
            var actions = calendar.LiveOpsActionsData;
            Assert.Equal(actions.Length, actions.DistinctBy(action => action.ActionId).Count());
            foreach (var action in actions)
            {
                var place = $"{name}, {action.ActionId}";
                Assert.True(action.GetDurationInMinutes(0) > 0, $"{place} has no time");
                Assert.True(action.ActionType == "cascades" ? cascades.GetResources(action.ActionId) is not null : IsSold(action), $"{place} can't be shown");
                foreach (var rules in action.RequirementsVariants.Select(variant => variant.LaunchRules))
                {
                    Assert.IsAssignableFrom<PeriodicLaunchRules>(LiveOpsActionLaunchRulesFactory.Create(rules));
                    Assert.True(
                        ParamsSplitter.SplitParameters(rules.RunningGroup.Exclude).Intersect(action.Groups).Any(), $"{place} would begin again while it runs");
                }
            }

            Assert.All(calendar.OfferBundles, bundle => Assert.True(
                !bundle.IsTokensNullOrEmpty && offers.GetInAppData(bundle.BundleName) is { Icon: not null, CustomItemTemplate: not null }, $"{name}, {bundle.BundleName}"));

            bool IsSold(LiveOpsActionData action) => RecordJson.Read<Dictionary<string, string>>(action.ParametersJson).Values
                .All(wanted => Array.Exists(calendar.OfferBundles, bundle => bundle.BundleName == wanted));
        }
    }

    [Fact]
    public void EveryLadderLeadsUpToWhatItPromises()
    {
        foreach (var resources in Assets.Load<CascadeResourcesProvider>("live-ops/cascades")!.Resources)
            foreach (var name in resources.ConfigNames)
            {
                Assert.True(resources.TryGetConfig(name, out var reference));
                var config = RecordJson.Read<CascadeConfig>(Assets.Load<TextAsset>(reference.AssetId)!.Text);
                Assert.Equal(CascadeGoal.DestroyTarget, config.Goal);
                Assert.True(config.Steps.Length > 1 && config.Steps.Zip(config.Steps.Skip(1)).All(pair => pair.First.Target < pair.Second.Target));
                Assert.Contains(config.Steps[^1].Rewards, reward => reward.TokenId == config.FinalReward!.TokenId && reward.Amount == config.FinalReward.Amount);
            }
    }
}
