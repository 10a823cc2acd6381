using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

namespace Game.Tests.LiveOps;

/// <summary>What holds for every event of every calendar. What a kind needs beyond that, the tests of the kind look for.</summary>
public sealed class CalendarContentTests : HostTest
{
    [Fact]
    public void EveryEventHasItsTimeAndItsTurn()
    {
        foreach (var actions in Calendars.All.Select(calendar => calendar.LiveOpsActionsData))
        {
            Assert.Equal(actions.Length, actions.DistinctBy(action => action.ActionId).Count());
            foreach (var action in actions)
            {
                Assert.True(action.GetDurationInMinutes(0) > 0, $"{action.ActionId} has no time");
                Assert.All(action.RequirementsVariants.Select(variant => variant.LaunchRules), rules =>
                {
                    Assert.True(
                        ParamsSplitter.SplitParameters(rules.RunningGroup.Exclude).Intersect(action.Groups).Any(), $"{action.ActionId} would begin again while it runs");
                    Assert.True(
                        !action.IsRestartable || LiveOpsActionLaunchRulesFactory.Create(rules) is PeriodicLaunchRules
                            || ParamsSplitter.SplitParameters(rules.LaunchedBeforeActions.Exclude).Contains(action.ActionId),
                        $"{action.ActionId} would begin again as soon as it ends");
                });
            }
        }
    }
}
