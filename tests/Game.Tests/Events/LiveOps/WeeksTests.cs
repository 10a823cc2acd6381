using System.Globalization;
using NSubstitute;
using Orvat.DeveVudodad.LiveOps;

namespace Game.Tests.LiveOps;

/// <summary>All that the calendar knows, also what is still switched off, for somebody who wins eight levels a day.</summary>
public sealed class WeeksTests : HostTest
{
    private const int LevelsOfTheStory = 94;

    [Theory]
    [InlineData("2026-06-01")]
    [InlineData("2026-06-22")]
    [InlineData("2026-07-13")]
    [InlineData("2027-03-01")]
    public void EveryKindHasItsTurnAndFindsItsPlace(string begin)
    {
        // What has no rules is started by testers.
        var calendar = Calendars.All.First().LiveOpsActionsData.Where(action => action.RequirementsVariants.Length > 0).Select(action => action with { IsActive = true }).ToArray();
        using var game = new LauncherGame(
            Assets.Load<LiveOpsResourcesData>("live-ops/resources")!, calendar.Select(action => action.ActionType).Distinct(), (data, services) => new StandIn(data, services));
        game.Clock.Now = new DateTimeOffset(DateTime.Parse(begin, CultureInfo.InvariantCulture).AddHours(12), TimeSpan.Zero);
        game.Stage.Value = 1;
        game.Quests.AllAvailableQuestsIncludingHidden.Returns(_ => game.Stage.Value > LevelsOfTheStory ? [] : [1]);
        var launcher = game.Start(calendar);
        var met = new HashSet<string>();
        var metInTheStory = new HashSet<string>();
        var weeksWithCascade = new HashSet<int>();
        for (var hour = 0; hour < 8 * 7 * 24; hour++)
        {
            game.Clock.Advance(TimeSpan.FromHours(1));
            if (game.Clock.Now.Hour is >= 10 and < 18)
                game.Stage.Value++;
            if (game.Clock.Now.Hour is 0 or 10)
                launcher = game.Restart(launcher, calendar);
            foreach (var action in launcher.LaunchedActions)
            {
                met.Add(action.ActionId);
                if (game.Stage.Value <= LevelsOfTheStory)
                    metInTheStory.Add(action.ActionId);
                if (action.ActionType == "cascades")
                    weeksWithCascade.Add(hour / (7 * 24));
            }
        }

        var leftOut = calendar.Select(action => action.ActionId).Except(met).ToList();
        Assert.True(leftOut.Count == 0, $"Whenever their day comes, others have their place at home or run in their group: {string.Join(", ", leftOut)}");
        Assert.Empty(calendar.Where(action => action.IsEvent && action.ActionType != "daily_tournament").Select(action => action.ActionType)
            .Except(calendar.Where(action => metInTheStory.Contains(action.ActionId)).Select(action => action.ActionType)));
        Assert.Equal(8, weeksWithCascade.Count);
    }

    [Fact]
    public void TheFirstDaysHaveACalendarOfTheirOwn()
    {
        var calendar = Calendars.All.First().LiveOpsActionsData;
        using var game = new LauncherGame(
            Assets.Load<LiveOpsResourcesData>("live-ops/resources")!, calendar.Select(action => action.ActionType).Distinct(), (data, services) => new StandIn(data, services));
        game.Onboarding.IsActive.Returns(true);
        game.Stage.Value = 16;
        var launcher = game.Start(calendar);
        var met = new HashSet<string>();
        for (var hour = 0; hour < 3 * 24; hour++)
        {
            met.UnionWith(launcher.LaunchedActions.Select(action => action.ActionId));
            game.Clock.Advance(TimeSpan.FromHours(1));
            if (game.Clock.Now.Hour % 6 == 0)
                launcher = game.Restart(launcher, calendar);
        }

        Assert.Superset(new HashSet<string> { "cascade_apples", "cascade_drops", "battle_pass", "starter_pack" }, met);
        Assert.DoesNotContain("special_offer_hard", met);
    }

    /// <summary>Begins to count down as soon as it runs, as if the player had seen it.</summary>
    private sealed class StandIn(LiveOpsActionLaunchData launchData, LiveOpsActionServices services) : BaseLiveOpsAction(launchData, services)
    {
        public override string AnalyticsShortName => ActionId;

        protected override bool NeedStartTimerFirstTimeImmediate => true;

        protected override string GetSaveSateJson() => "";
    }
}
