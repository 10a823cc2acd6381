using NSubstitute;
using Orvat.DeveVudodad.Ads;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Ads;

public sealed class AdRulesTests
{
    private readonly IDailyTime _time = Substitute.For<IDailyTime>();
    private readonly IDailyAdChestSaveProvider _saves = Substitute.For<IDailyAdChestSaveProvider>();

    [Fact]
    public void ADayBeginsAtMidnightWhateverTheClockDidBefore()
    {
        _saves.GetDailyAdChestSave().Returns(new DailyAdChestSave());
        var cycle = new DailyCycle(_time, new CohortBalanceLoader<DailyAdChestBalance>(() => """{"default": {"views_per_day": 1}}""", ""), _saves);
        Assert.True(CanWatchAt("2026-06-01T23:59"));
        cycle.OnAdWatched();
        Assert.False(CanWatchAt("2026-06-01T23:59"));
        Assert.True(CanWatchAt("2026-06-02T00:00"));

        Assert.True(CanWatchAt("2036-01-01T00:00"));
        Assert.False(CanWatchAt("2026-06-02T01:00"));
        Assert.True(CanWatchAt("2026-06-03T00:00"));

        bool CanWatchAt(string time)
        {
            _time.GetDateTime().Returns(DateTime.Parse(time, null, System.Globalization.DateTimeStyles.AssumeUniversal | System.Globalization.DateTimeStyles.AdjustToUniversal));
            return cycle.CheckCondition();
        }
    }

    [Theory]
    [InlineData("""{"state": {"adrewards_620": 1}}""", true, true)]
    [InlineData("""{"state": {"adrewards_620": 0}}""", false, false)]
    [InlineData("""{"state": {"adrewards_620": 7}}""", false, true)]
    [InlineData("""{"state": {}}""", false, true)]
    [InlineData("{", false, true)]
    public void TheServerMaySwitchTheNewerPlaces(string answer, bool ifOff, bool ifOn)
    {
        AdPlacementsRolloutSave off = new(), on = new() { IsEnabled = true };
        AdPlacementsRollout.ApplyUserSharedState(answer, off);
        AdPlacementsRollout.ApplyUserSharedState(answer, on);
        Assert.Equal((ifOff, ifOn), (off.IsEnabled, on.IsEnabled));
    }
}
