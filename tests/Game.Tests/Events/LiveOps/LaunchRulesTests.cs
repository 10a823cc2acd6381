using System.Globalization;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

namespace Game.Tests.LiveOps;

public sealed class LaunchRulesTests : IDisposable
{
    private readonly TimeProvider _clock = Device.Clock;

    public void Dispose() => Device.Clock = _clock;

    /// <summary>Berlin has its clocks moved on March 29 and October 25.</summary>
    [Theory]
    [InlineData("every", "10:00 UTC", "UTC", "2026-06-03 09:59", "2026-06-02 10:00")]
    [InlineData("every", "10:00 UTC", "UTC", "2026-06-03 10:00", "2026-06-03 10:00")]
    [InlineData("every", "0:00 LOCAL", "Europe/Berlin", "2026-06-03 12:00", "2026-06-02 22:00")]
    [InlineData("every", "0:00 LOCAL", "America/New_York", "2026-06-03 03:00", "2026-06-02 04:00")]
    [InlineData("sa,su", "8:00 UTC", "UTC", "2026-06-03 12:00", "2026-05-31 08:00")]
    [InlineData("mo,", "8:00 UTC", "UTC", "2026-06-09 12:00", "2026-06-08 08:00")]
    [InlineData("mo", "0:00 LOCAL", "Europe/Berlin", "2026-04-01 12:00", "2026-03-29 22:00")]
    [InlineData("mo", "0:00 LOCAL", "Europe/Berlin", "2026-03-24 12:00", "2026-03-22 23:00")]
    [InlineData("31", "9:00 LOCAL", "UTC", "2026-05-01 12:00", "2026-04-30 09:00")]
    [InlineData("31", "9:00 LOCAL", "UTC", "2026-04-30 08:00", "2026-03-31 09:00")]
    public void AnActionBeginsWhenClocksSaySo(string day, string startTime, string zone, string now, string start)
    {
        SetClock(zone, now);
        var isMonthly = int.TryParse(day, out var dayOfMonth);
        var rule = LiveOpsActionLaunchRulesFactory.Create(new LiveOpsActionLaunchRulesData
        {
            DayOfWeek = isMonthly ? "" : day,
            DayOfMonth = dayOfMonth,
            WeekPeriod = 1,
            StartTime = startTime,
        });
        Assert.True(rule.IsLaunchPossible(Parameters("44000"), out var wasStartedInPast, out var startDate));
        Assert.True(wasStartedInPast);
        Assert.Equal(Time(start), startDate);
    }

    [Theory]
    [InlineData("2026-06-03 16:59", 60, "", true)]
    [InlineData("2026-06-03 17:00", 60, "", false)]
    [InlineData("2026-06-03 18:00", 0, "", false)]
    // It has run today already, or yesterday.
    [InlineData("2026-06-03 12:00", 0, "2026-06-03 10:00", false)]
    [InlineData("2026-06-03 12:00", 0, "2026-06-02 10:00", true)]
    public void AnActionBeginsOnceADayAndNotInItsLastMinutes(string now, int minDuration, string lastStart, bool isPossible)
    {
        SetClock("UTC", now);
        var rule = LiveOpsActionLaunchRulesFactory.Create(new LiveOpsActionLaunchRulesData
        {
            DayOfWeek = "every",
            StartTime = "10:00 UTC",
            MinDurationMinutes = minDuration,
        });
        var start = lastStart == "" ? default : Time(lastStart);
        var parameters = Parameters("480") with { LastFinishedActionStartDate = start, LastFinishedActionFinishDate = start.AddHours(1) };
        Assert.Equal(isPossible, rule.IsLaunchPossible(parameters, out _, out _));
    }

    /// <summary>In New York it is still Monday. The last run ended early, as one does that has nothing left to give.</summary>
    [Theory]
    [InlineData("2026-05-31 22:00", false)]
    [InlineData("2026-05-30 12:00", true)]
    public void AWeekThatWasPlayedInBerlinIsOverInNewYork(string lastStart, bool isPossible)
    {
        SetClock("America/New_York", "2026-06-01 23:00");
        var rule = LiveOpsActionLaunchRulesFactory.Create(new LiveOpsActionLaunchRulesData { DayOfWeek = "mo", WeekPeriod = 1, StartTime = "0:00 LOCAL" });
        var parameters = Parameters("10080") with { LastFinishedActionStartDate = Time(lastStart), LastFinishedActionFinishDate = Time("2026-06-01 12:00") };
        Assert.Equal(isPossible, rule.IsLaunchPossible(parameters, out _, out _));
    }

    /// <summary>Yesterday had only 23 hours.</summary>
    [Fact]
    public void ADailyActionComesOnTheDayAfterClocksGoForward()
    {
        SetClock("Europe/Berlin", "2026-03-30 10:00");
        var rule = LiveOpsActionLaunchRulesFactory.Create(new LiveOpsActionLaunchRulesData { DayOfWeek = "every", StartTime = "0:00 LOCAL" });
        var parameters = Parameters("1440") with
        {
            LastFinishedActionStartDate = Time("2026-03-28 23:00"),
            LastFinishedActionFinishDate = Time("2026-03-29 22:00"),
        };
        Assert.True(rule.IsLaunchPossible(parameters, out _, out _));
    }

    [Fact]
    public void RunsAreCountedAsTheyWereSaved()
    {
        SetClock("Europe/Berlin", "2026-06-10 12:00");
        var rule = LiveOpsActionLaunchRulesFactory.Create(new LiveOpsActionLaunchRulesData { DayOfWeek = "mo,we", StartTime = "0:00 LOCAL" });
        var action = new LiveOpsActionData { ActionId = "regatta", Duration = "to_day_end_local" };
        IActionLifeTimeData[] runs = [new Run { StartTicks = Time("2026-06-02 22:00").Ticks, FinishTicks = Time("2026-06-03 06:00").Ticks }];
        var (start, end) = (Time("2026-06-01 00:00").Ticks, Time("2026-06-09 00:00").Ticks);
        // The one of Monday, June 1 reaches into the range by its last hours.
        Assert.Equal(3, rule.GetCountActionFinishesInTimeRange(start, end, action, runs, out var firstStart, out _));
        Assert.Equal(Time("2026-05-31 22:00").Ticks, firstStart);
        Assert.Equal(Time("2026-06-03 06:00").Ticks, rule.GetActionActivityInTimeRange(start, end, action, runs)[1].FinishTime);
        Assert.Equal(Time("2026-06-08 21:59").Ticks, rule.GetLastActionFinishTicks(end, action, runs));
    }

    public static TheoryData<LiveOpsActionLaunchRulesData, LaunchCheckParameters, bool> Conditions() => new()
    {
        { new() { RunningGroup = new() { Include = "a b" } }, new() { RunningGroup = new HashSet<string> { "a" } }, false },
        { new() { RunningGroup = new() { Include = "a b" } }, new() { RunningGroup = new HashSet<string> { "a", "b" } }, true },
        { new() { RunningGroup = new() { Exclude = "a" } }, new() { RunningGroup = new HashSet<string> { "a" } }, false },
        { new() { LaunchedBeforeActions = new() { Include = "x, y" } }, new() { LaunchedBeforeActions = ["y"] }, true },
        { new() { Level = new() { Include = "8..", Exclude = "10, 12..14" } }, new() { Level = 7 }, false },
        { new() { Level = new() { Include = "8..", Exclude = "10, 12..14" } }, new() { Level = 13 }, false },
        { new() { Level = new() { Include = "8..", Exclude = "10, 12..14" } }, new() { Level = 11 }, true },
        { new() { Life = new() { Exclude = "0" } }, new() { Life = 0 }, false },
        { new() { IsOnboardingCalendarActive = true }, new(), false },
        { new(), new() { IsOnboardingCalendarActive = true }, false },
        { new() { RequiresNoPurchases = true }, new() { HasVerifiedPurchases = true }, false },
        { new() { RequiresAnyFinishedActions = "x;y" }, new() { FinishedBeforeActions = ["z"] }, false },
    };

    [Theory]
    [MemberData(nameof(Conditions))]
    public void AnActionWaitsForItsConditions(LiveOpsActionLaunchRulesData data, LaunchCheckParameters parameters, bool isPossible) =>
        Assert.Equal(isPossible, LiveOpsActionLaunchRulesFactory.Create(data).IsLaunchPossible(parameters, out _, out _));

    /// <summary>A fault in the calendar must not stop the events beside it.</summary>
    [Fact]
    public void AFaultyRuleIsReportedAndStillWorks()
    {
        SetClock("UTC", "2026-06-03 12:00");
        using var log = new LogLines();
        var rule = LiveOpsActionLaunchRulesFactory.Create(
            new LiveOpsActionLaunchRulesData { DayOfWeek = "monday", WeekShift = -1, StartTime = "25:00", Level = new() { Include = "3..x" } });
        Assert.True(rule.IsLaunchPossible(Parameters("10000") with { Level = 4 }, out _, out var start));
        Assert.Equal(Time("2026-06-01 00:00"), start);
        Assert.Equal(4, log.Lines.Count());
    }

    private static void SetClock(string zone, string now) =>
        Device.Clock = new HostClock { Zone = TimeZoneInfo.FindSystemTimeZoneById(zone), Now = Time(now) };

    private static LaunchCheckParameters Parameters(string duration) =>
        new() { CurrentTimeUtc = Device.UtcNow, ActionData = new LiveOpsActionData { Duration = duration } };

    private static DateTime Time(string text) =>
        DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    private sealed class Run : IActionLifeTimeData
    {
        public long StartTicks { get; set; }

        public long FinishTicks { get; set; }
    }
}
