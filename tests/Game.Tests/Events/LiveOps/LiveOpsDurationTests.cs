using System.Globalization;
using Orvat.DeveVudodad.LiveOps;

namespace Game.Tests.LiveOps;

public sealed class LiveOpsDurationTests
{
    [Theory]
    [InlineData(" 90 ", 0, "2024-02-10 12:00", 90)]
    [InlineData("to_day_end_local", 0, "2024-02-10 12:00", 719)]
    [InlineData("to_day_end_local,offset=30", 0, "2024-02-10 12:00", 749)]
    [InlineData("to_day_end_local_offset=30", 0, "2024-02-10 12:00", 719)]
    [InlineData("to_week_end_local", 0, "2024-02-11 23:00", 60)]
    [InlineData("to_week_end_local offset=-120", 0, "2024-02-12 00:00", 9960)]
    [InlineData("to_month_end_local", 0, "2024-02-10 12:00", 28080)]
    [InlineData("to_month_end_local", 0, "2024-12-31 23:00", 60)]
    [InlineData("to_month_end_local", 15, "2024-02-14 00:00", 1440)]
    [InlineData("to_month_end_local", 15, "2024-02-15 00:00", 29 * 1440)]
    [InlineData("to_month_end_local", 31, "2024-04-29 00:00", 1440)]
    public void AnActionEndsWithItsLocalPeriod(string duration, int monthlyStartDay, string launch, int minutes)
    {
        var action = new LiveOpsActionData { Duration = duration, MonthlyStartDay = monthlyStartDay };
        Assert.Equal(minutes, action.GetDurationInMinutes(DateTime.Parse(launch, CultureInfo.InvariantCulture).Ticks));
    }

    [Fact]
    public void ADurationThatMakesNoSenseIsReported()
    {
        using var log = new LogLines();
        Assert.Equal(5, LiveOpsDuration.GetMinutes("90 offset=5", 0, 0));
        Assert.Equal(0, LiveOpsDuration.GetMinutes("to_day_end offset=99999999999", 0, -1));
        Assert.Equal(
            [
                "Unable to GetDurationInMinutes from string = \"90 offset=5\"",
                "Unable to GetDurationInMinutes from string = \"to_day_end offset=99999999999\"",
                "Unable to parse offset value = \"99999999999\" to integer",
            ],
            log.Lines);
    }
}
