/*
 * Checks that events, the golden pass and lasting tokens survive a change of time zone or a wrong
 * clock. The journey test sets up a pass and two timed tokens, records them, then restarts the
 * game in one zone after another and compares. The clock test keeps one game running while its
 * clock jumps by years. The Describe and Find helpers turn the state into texts and times that can
 * be compared across restarts.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Player;

/// <summary>Who starts the game in another time zone finds everything as it was.</summary>
public sealed class TravellerTests : GameTest
{
    /// <summary>
    /// FindEnds keeps this order, which lets the journey test pair old and new ends by position.
    /// </summary>
    private static readonly TokenId[] Lasting = [TokenId.LivesUnlimited, TokenId.RocketUnlimited];

    /// <summary>
    /// Looked up at each use, since the journey test restarts the game between uses.
    /// </summary>
    private static BattlePassAction Pass => Services.Resolve<ILiveOpsActionLauncher>().GetLaunchedLiveOpsAction<BattlePassAction>()!;

    /// <summary>An hour to the west, five more, and all the way back: where a month, a week and a day have just begun, and through the nights in which clocks are moved.</summary>
    [Theory]
    [InlineData(2026, 6, 1)]
    [InlineData(2026, 10, 25)]
    [InlineData(2027, 3, 28)]
    public void NothingIsLostOnAJourney(int year, int month, int day)
    {
        var berlin = Host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        // Half past midnight in Berlin on the first of the month, turned into UTC for the clock.
        // The pass begins here, before the clock moves on to the day under test.
        Host.Clock.Now = TimeZoneInfo.ConvertTimeToUtc(new DateTime(year, month, 1, 0, 30, 0), berlin);
        BeginGoldenPass();
        Host.Clock.Now = TimeZoneInfo.ConvertTimeToUtc(new DateTime(year, month, day, 0, 30, 0), berlin);
        CloseAndStartGame();
        WaitForHome();
        var tokens = Services.Resolve<ITokens>();
        // Six and five hours outlast the journey, whose last check comes after three, so neither
        // token may have run out.
        tokens.GetTokenById((int)TokenId.LivesUnlimited)!.AddToAmount(6 * 60);
        tokens.GetTokenById((int)TokenId.RocketUnlimited)!.AddToAmount(5 * 60);
        var (events, ends) = (DescribeEvents(), FindEnds());

        foreach (var zone in (string[])["Europe/London", "America/New_York", "Europe/London", "Europe/Berlin"])
        {
            Host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
            CloseAndStartGame();
            WaitForHome();
            // Where it is still yesterday, something of yesterday may begin.
            Assert.Empty(events.Except(DescribeEvents()));
            // Ends are compared as moments in UTC, so a zone alone cannot shift them. The minute
            // allows for time spent while the game starts.
            Assert.All(ends.Zip(FindEnds()), end => Assert.Equal(end.First, end.Second, TimeSpan.FromMinutes(1)));
            Host.Clock.Advance(TimeSpan.FromHours(1));
        }
    }

    /// <summary>An empty battery leaves a computer in another year until it has asked for the time.</summary>
    [Fact]
    public void NothingIsLostWhenAClockIsPutRight()
    {
        WaitForHome();
        StartAfterLevels(36);
        WaitForHome();
        Services.Resolve<ITokens>().GetTokenById((int)TokenId.LivesUnlimited)!.AddToAmount(60);
        Host.Step(60);
        var (events, left) = (DescribeRuns(), FindLivesLeft());
        Assert.NotEmpty(events);
        foreach (var days in (int[])[-3000, 3000])
        {
            // About eight years back, then forward again to where it was. After each jump only the
            // 120 steps may have used up time, which is far less than the minute allowed.
            Host.Clock.Now = Host.Clock.Now.AddDays(days);
            Host.Step(120);
            Assert.InRange(FindLivesLeft(), left - TimeSpan.FromMinutes(1), left);
        }
        Assert.Equal(events, DescribeRuns());

        static string[] DescribeRuns() => [.. Services.Resolve<LiveOpsActionsLauncher>().LaunchedActions.Select(action => action.Guid)];
        static TimeSpan FindLivesLeft() => ((IHavingTimer)Services.Resolve<ITokens>().GetTokenById((int)TokenId.LivesUnlimited)!).Timer.CurrentValue;
    }

    /// <summary>
    /// Sorted, so the launch order does not matter. Each text holds the id, the run and its end,
    /// and the last line the points and the purchase, so a change in one of them counts as a loss.
    /// </summary>
    private static string[] DescribeEvents() =>
    [
        .. Services.Resolve<LiveOpsActionsLauncher>().LaunchedActions.Select(action => $"{action.ActionId} {action.Guid} until {new DateTime(action.EndDateTicks):g}").Order(),
        $"{Pass.Track.GetCollectedPointsCount()} points, golden: {Pass.IsPurchased}",
    ];

    private static DateTime[] FindEnds() =>
        [.. Lasting.Select(id => ((IHavingTimer)Services.Resolve<ITokens>().GetTokenById((int)id)!).Timer.FinishTime.UtcDateTime)];

    private void BeginGoldenPass()
    {
        WaitForHome();
        StartAfterLevels(36);
        // Restarts until the save notes that the pass tutorial was shown. Each round waits for
        // home before the check, so the loop ends with the game at home.
        for (WaitForHome(); !Services.Resolve<ISaveStateProvider>().LiveOpsActionsSave.WasBattlePassTutorialShown; WaitForHome())
            CloseAndStartGame();
        BuyUnseen("battle_pass_1");
        Pass.AddPointsByCheats(100);
    }
}
