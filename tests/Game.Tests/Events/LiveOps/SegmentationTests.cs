using System.Globalization;
using Google.Protobuf.WellKnownTypes;
using NSubstitute;
using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.LiveOps;

/// <summary>Cohorts of players who buy alike.</summary>
public sealed class SegmentationTests : HostTest
{
    private static readonly DateTime Wednesday = new(2025, 1, 8, 12, 0, 0, DateTimeKind.Utc);

    private readonly ISaveStateProvider _saves = Substitute.For<ISaveStateProvider>();
    private readonly LiveOpsActionsSave _save = new() { SegmentationPolicyId = SegmentationPolicyIds.CALENDAR };
    private readonly List<string> _changes = [];

    public SegmentationTests()
    {
        Host.Clock.Now = Wednesday;
        _saves.LiveOpsActionsSave.Returns(_save);
        _saves.NarrativeUserSave.Returns(new NarrativeUserSave());
        _saves.InAppSave.Returns(new InAppSave());
    }

    private static PaymentSegmentationConfig Config => RecordJson.Read<PaymentSegmentationConfig>(Assets.Load<TextAsset>("live-ops/cohorts")!.Text);

    [Theory]
    [InlineData("2025-01-06 00:00:30", "2024-12-30", false)]
    [InlineData("2025-01-06 00:01:00", "2025-01-06", true)]
    [InlineData("2025-01-12 23:59:59", "2025-01-06", true)]
    [InlineData("2025-01-13 00:01:00", "2025-01-13", false)]
    public void WeeksBeginOnMondayAMinuteAfterMidnight(string time, string monday, bool isEven)
    {
        var moment = DateTime.Parse(time, CultureInfo.InvariantCulture);
        Assert.Equal(DateTime.Parse(monday, CultureInfo.InvariantCulture).AddMinutes(1), PaymentWeekClock.UtcWeek.StartMonday(moment));
        Assert.Equal(isEven, PaymentWeekClock.UtcWeek.IsEven(moment));
    }

    [Fact]
    public void ANewPlayerBecomesWhatTheyBoughtOrDidNotBuy()
    {
        var policy = CreatePolicy();
        policy.InitializeUserCohort(Note);
        policy.OnPurchase(1.99f, "", Note);
        Host.Clock.Advance(TimeSpan.FromDays(6));
        policy.OnLaunchActionsCheckStarted(Note);
        Assert.Equal(PaymentSegmentNames.StartSegmentCustom, _save.UserCohort);
        Host.Clock.Advance(TimeSpan.FromDays(1));
        policy.OnLaunchActionsCheckStarted(Note);
        Assert.Equal(["Start_segment_custom", "1.99"], _changes);
    }

    /// <summary>The launcher looks at once for what the new cohort is offered, and with that at its life.</summary>
    [Fact]
    public void ADearerPurchaseGivesTheNextCohortFromNextWeekOn()
    {
        var policy = CreatePolicy();
        policy.ForceSetUserCohort("1.99");
        _save.OnCohortChanged += _ => policy.OnLaunchActionsCheckStarted(Note);
        var zeroWeeks = 0;
        _save.OnZeroWeekStarted += () => zeroWeeks++;
        Host.Clock.Advance(TimeSpan.FromDays(21));
        policy.OnPurchase(4.99f, "gold", Note);
        Assert.Equal(("4.99", true, 1), (_save.UserCohort, _save.IsZeroWeek, zeroWeeks));
        Host.Clock.Advance(TimeSpan.FromDays(7));
        policy.OnLaunchActionsCheckStarted(Note);
        Assert.Equal(("4.99", false), (_save.UserCohort, _save.IsZeroWeek));
    }

    [Theory]
    [InlineData("4.99", 0, "2.99")]
    [InlineData("4.99", 4.99f, "4.99")]
    [InlineData("4.99", 0.99f, "2.99")]
    [InlineData("1.99", 0, "1.99")]
    public void ALifeInACohortEndsOneStepBelowUnlessItWasConfirmed(string cohort, float purchase, string next)
    {
        var policy = CreatePolicy();
        policy.ForceSetUserCohort(cohort);
        if (purchase > 0)
            policy.OnPurchase(purchase, "", Note);
        Host.Clock.Advance(TimeSpan.FromDays(60));
        policy.OnLaunchActionsCheckStarted(Note);
        policy.OnLaunchActionsCheckStarted(Note);
        Assert.Equal(next, _save.UserCohort);
    }

    [Fact]
    public void AClockThatWasAYearAheadLeavesNobodyWithoutOffers()
    {
        var policy = CreatePolicy();
        Host.Clock.Advance(TimeSpan.FromDays(365));
        policy.ForceSetUserCohort("1.99");
        policy.OnPurchase(4.99f, "", Note);
        Host.Clock.Now = Wednesday;
        policy.OnLaunchActionsCheckStarted(Note);
        Assert.False(_save.IsZeroWeek);
    }

    [Theory]
    [InlineData("", "", 0, "", "calendar")]
    [InlineData("", "unknown_cohort", 0, "unknown_cohort", "calendar")]
    [InlineData("legacy", "4.99_old", 0, "4.99", "calendar")]
    [InlineData("legacy", "3.49", 0, "4.99", "calendar")]
    [InlineData("legacy", "unknown_cohort", 1.99f, "1.99", "calendar")]
    [InlineData("legacy", "unknown_cohort", 0, "Non_payer_0.99", "calendar")]
    [InlineData("legacy", "whales", 0, "whales", "legacy")]
    public void PlayersComeOverFromTheOlderRules(string policy, string cohort, float lastPrice, string newCohort, string newPolicy)
    {
        (_save.SegmentationPolicyId, _save.UserCohort) = (policy, cohort);
        _saves.InAppSave.GetPurchasesLog().Add(new PurchaseRecord { PriceInUsd = lastPrice, PurchaseDate = Timestamp.FromDateTime(Wednesday) });
        new CohortMigration(_saves, Config, new SegmentationData()).MigrateIfNeeded(SegmentationPolicyIds.CALENDAR, Wednesday, Note);
        Assert.Equal((newCohort, newPolicy), (_save.UserCohort, _save.SegmentationPolicyId));
    }

    [Theory]
    [InlineData("whales", "gold")]
    [InlineData("3.49", "silver")]
    [InlineData("dolphins", null)]
    public void AMappingGoesBeforeWhatACohortsNameSays(string cohort, string? target)
    {
        var cohorts = CohortSegmentRegistry.FromRegularSegments([("silver", 4.99f), ("gold", 9.99f)]);
        Assert.Equal(target, new CohortMigrationResolver(cohorts, cohorts, new Dictionary<string, string> { ["whales"] = "gold" }).Resolve(cohort, isIntoCalendar: true, null));
    }

    [Fact]
    public void EachCohortIsOfferedSomething()
    {
        var bank = RecordJson.Read<BankContentConfig>(Assets.Load<TextAsset>("shops/bank-first-page")!.Text);
        var hotOffers = RecordJson.Read<HotOffersConfig>(Assets.Load<TextAsset>("live-ops/hot-offers/default")!.Text);
        Assert.All(Config.Cohorts.Select(cohort => cohort.Name).Append(PaymentSegmentNames.UnknownCohort), cohort => Assert.True(
            bank.FirstPageBankBundlesIdsByCohorts.Exists(page => page.Cohort == cohort) && Array.Exists(hotOffers.HotOffersNamesByCohorts, names => names.CohortName == cohort), cohort));
    }

    private CalendarLifetimePolicy CreatePolicy() => new(_saves, Config);

    private void Note(string former, string cohort, string bundle) => _changes.Add(cohort);
}
