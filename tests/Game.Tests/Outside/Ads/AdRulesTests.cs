using NSubstitute;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.SaveSync;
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
        var cycle = new DailyCycle(_time, new CohortBalanceLoader<DailyAdChestBalance>(() => new() { ["default"] = new() { ViewsPerDay = 1 } }, ""), _saves);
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

    /// <summary>Nobody should watch an ad for nothing because the first entry of a list is half written.</summary>
    [Fact]
    public void NumbersThatMakeNoSenseCountAsMissing()
    {
        var balances = new CohortBalanceLoader<ClaimX2Balance>(
            () => new() { ["DEFAULT"] = new(), ["new"] = new() { ViewsPerDay = 2 }, ["old"] = new() { ViewsPerDay = 3 } }, "nothing", balance => balance.ViewsPerDay > 0);
        Assert.Equal((2, 3, 2), (balances.GetBalance("new").ViewsPerDay, balances.GetBalance("OLD").ViewsPerDay, balances.GetBalance("other").ViewsPerDay));
    }

    [Fact]
    public async Task AfterANoticeTheServerGetsTheGameAgain()
    {
        var (ads, sync) = (Substitute.For<IAdsController>(), Substitute.For<ISaveSyncModule>());
        sync.IsEnabled = true;
        ads.IsInitialized.Returns(true);
        ads.IsRewardedAdReady().Returns(true);
        bool? wasEnabledMeanwhile = null;
        ads.When(controller => controller.ShowRewardedAd()).Do(_ =>
        {
            wasEnabledMeanwhile = sync.IsEnabled;
            ads.OnRewardedAdReceivedRewardEvent += Raise.Event<Action<string, string, int>>("", "", 1);
        });

        Assert.True(await new AdViewPoint(ads, sync).ShowAdAsync(default, default));

        Assert.Equal((false, true), (wasEnabledMeanwhile, sync.IsEnabled));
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
