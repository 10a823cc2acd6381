using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.FeatureToggle.Impl;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.Settlement;
using Workbench;

namespace Game.Tests;

/// <summary>In the running game, whose remote values are those that it ships with.</summary>
public sealed class FeatureToggleTests : GameTest
{
    private readonly IFeatureToggle _toggle;
    private readonly IFeatureToggleSave _overrides;

    public FeatureToggleTests()
    {
        _toggle = Services.Resolve<IFeatureToggle>();
        _overrides = Services.Resolve<ISaveStateProvider>().FeatureToggleSave;
        Host.StepUntil(() => _toggle.IsInitialized);
    }

    [Fact]
    public void AnOverrideWinsOverTheShippedValueWhichWinsOverTheDefault()
    {
        Assert.Equal("default", _toggle.GetStarterPackVariant());
        Assert.True(_toggle.IsMatch3SegmentationEnable());
        Assert.Equal("m3S1 CSC_default adP1", _toggle.GetAnalyticsData());

        _overrides.Add("m3_segmentation_enable", "0");
        _overrides.Add("starter_pack_variant", "price_3");
        _overrides.Add("content_scaling_config", " test ");
        _overrides.Add("ad_placements_enable", "0");
        _overrides.Add("ad_placements_rollout_forced_enabled", "true");
        Assert.Equal("SPV3 m3S0 CSC_test adP1", _toggle.GetAnalyticsData());
        Assert.False(_toggle.IsAdPlacementsEnabled());
    }

    [Theory]
    [InlineData("starter_pack_variant", "Price_2", "#FeatureToggle# The invalid value 'Price_2' has been replaced by 'default'", 2)]
    [InlineData("live_ops_balance", "   ", "#LiveOpsBalanceFeatureToggleItem# The invalid value '   ' has been replaced by 'default'", 2)]
    [InlineData("ad_placements_enable", "yes", "#FeatureToggle# The invalid value 'yes' of 'ad_placements_enable' has been replaced by '0'", 1)]
    public void AForbiddenValueCountsAsTheDefaultAndIsReported(string key, string value, string complaint, int complaints)
    {
        Host.ThrowsLoggedExceptions = false;
        // This version chose another one.
        _overrides.Add("live_ops_balance", "default");
        _overrides.Add(key, value);
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal(("default", "default", key != "ad_placements_enable"), (_toggle.GetStarterPackVariant(), _toggle.GetLiveOpsBalance(), _toggle.IsAdPlacementsEnabled()));
            Host.Clock.Advance(TimeSpan.FromSeconds(2));
        }
        Assert.Equal(complaints, Host.LogLines.Count(line => line == "Exception: " + complaint));
    }

    [Theory]
    [InlineData("""{"m3_hard_crystals_reward": 7, "m3_normal_crystals_reward": 0}""", 7, """{ "m3_hard_crystals_reward": 7 }""")]
    [InlineData("""{"m3HardCrystalsReward": 7}""", null, "")]
    [InlineData("seven", null, "")]
    [InlineData("""{"m3_hard_crystals_reward": -7}""", null, "")]
    public void RewardsOfWonLevelsCanBeReplacedFromTheNextStart(string document, int? reward, string analyticsJson)
    {
        var before = Services.Resolve<Match3RewardsBalance>().Clone();
        // The start may still put another document in the save's place.
        Host.StepUntil(() => FrontDoor.FindPlayButton() is not null);
        Services.Resolve<ISaveStateProvider>().FeatureToggleSave.Add("economy_main_balance", document);
        CloseAndStartGame();
        var toggle = Services.Resolve<IFeatureToggle>();
        Host.StepUntil(() => toggle.IsInitialized);

        before.HardLevelCrystalsRewardAmount = reward ?? before.HardLevelCrystalsRewardAmount;
        Assert.Equal(before, Services.Resolve<Match3RewardsBalance>());
        Assert.Equal(analyticsJson, toggle.GetItem<EconomyMainBalanceFeatureToggleItem>()!.AnalyticsJson);
    }

    /// <summary>As a server's newer choice is for an older version.</summary>
    [Fact]
    public void AVariantThatNobodyKnowsTakesNothingAway()
    {
        Host.ThrowsLoggedExceptions = false;
        WaitForHome();
        StartAfterLevels(30);
        WaitForHome();
        var stage = Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue;
        foreach (var item in Services.Resolve<IFirebaseRemoteConfigProvider>().GetFeatureToggleDates().Where(item => item.Value is "default" or "feature_test"))
            Services.Resolve<ISaveStateProvider>().FeatureToggleSave.Add(item.Key, "newer");
        CloseAndStartGame();
        WaitForHome();
        Assert.Equal(stage, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
        Assert.NotEmpty(Services.Resolve<BankItemsProvider>().GetPurchaseItemsRuntimeDataForBankFirstPage(6, 3));
        PlayLevel();
        WaitForLevel();
    }

    /// <summary>A missing one would be logged.</summary>
    [Fact]
    public void TestersGetTheSettlementRewardsThatTheyAreOffered()
    {
        WaitForHome();
        var read = _toggle.GetItem<SettlementRewardsBalanceFeatureToggleItem>()!.GetAvailableValues().Select(variant =>
        {
            _overrides.Add("settlement_rewards_balance", variant);
            return string.Join(", ", Services.Instantiate<SettlementRewardsPart>().GetPerkBalanceData(0).TokenRewards);
        }).ToList();
        Assert.Equal(2, read.Distinct().Count());
    }

    [Fact]
    public void ASetOfRemoteValuesIsReportedOnce()
    {
        var save = Services.Resolve<ISaveStateProvider>().AnalyticsSave;
        Assert.True(save.WasRemoteConfigHashInPast(save.CurrentRemoteConfigHash));
        var signals = new List<FirebaseRemoteConfigChangedSignal>();
        Services.Resolve<SignalBus>().Subscribe<FirebaseRemoteConfigChangedSignal>(signals.Add);
        Host.Run(Services.Instantiate<FeatureToggleAnalytics>(new MockFeatureToggle()).InitializeAsync(CancellationToken.None));
        Assert.Empty(signals);
    }

    /// <summary>Whoever chooses the variants may be silent: the game begins all the same.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyWaitsLongForRemoteValues(bool isReady)
    {
        var silence = new TaskCompletionSource<Result>();
        var provider = Substitute.For<IFirebaseRemoteConfigProvider>();
        provider.IsInitialized.Returns(isReady);
        provider.FetchAsync(default).ReturnsForAnyArgs(silence.Task);
        provider.GetStringValue("live_ops_balance").Returns("default");
        var internet = Substitute.For<IInternetStatus>();
        internet.States.Returns(InternetStates.AvailableInternet);
        internet.CheckAsync(default).ReturnsForAnyArgs(InternetStates.AvailableInternet);
        var item = new LiveOpsBalanceFeatureToggleItem(provider, Services.Resolve<ISaveStateProvider>());
        var toggle = new FeatureToggle([item], provider, internet);

        Host.Run(toggle.InitializeAsync(CancellationToken.None), atMostSeconds: 3.2f);
        Assert.Equal("default", toggle.GetLiveOpsBalance());

        provider.IsInitialized.Returns(true);
        provider.GetStringValue("live_ops_balance").Returns("late");
        Assert.Equal("late", toggle.GetLiveOpsBalance());
    }

    /// <summary>The names that other versions have sent.</summary>
    [Theory]
    [InlineData(0, "162cb78e")]
    [InlineData(123, "c0ec09ba")]
    [InlineData(-5, "33298758")]
    public void NumbersKeepTheirShortNames(int number, string name) => Assert.Equal(name, ConverterToHexHash.ToHexHash(number));
}
