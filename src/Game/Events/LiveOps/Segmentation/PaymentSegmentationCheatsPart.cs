/*
 * Builds the tester menu for payer cohorts. Its buttons edit the segmentation fields of the save
 * directly, call the PayersSegmentation module, or do the one and then the other. The policy from
 * the feature toggle decides which cohorts are offered, and two of the scenarios refuse to run
 * outside the calendar policy. Week borders come from PaymentWeekClock, so anchors set here fall
 * on Mondays at 00:01 UTC, as its week count expects.
 */
using System.Globalization;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Moves testers through the lives of cohorts, which otherwise take weeks.</summary>
public sealed class PaymentSegmentationCheatsPart(
    ISaveStateProvider saveStateProvider, IFeatureToggle featureToggle, PaymentSegmentationConfig config, SegmentationData legacyData)
    : BaseCheatsPartGeneric<PayersSegmentation>
{
    private const string CATEGORY_NAME = "InApp/Payment Segmentation";

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    /// <summary>
    /// Under the legacy policy the injected config holds no cohorts, so the names have to come from
    /// the older data.
    /// </summary>
    private Cohort[] Cohorts => SegmentationPolicyIds.FromFeatureToggle(featureToggle) == SegmentationPolicyIds.CALENDAR ? config.Cohorts : legacyData.Cohorts;

    private static DateTime ThisWeek => PaymentWeekClock.UtcWeek.StartMonday(Device.UtcNow);

    private static DateTime NextWeek => PaymentWeekClock.UtcWeek.NextStartMonday(Device.UtcNow);

    /// <summary>
    /// Up and Down keep the neighbour names found while the list is built. A step with an empty
    /// name is left out, which happens at the ends of the ladder, for an unknown cohort, and under
    /// the legacy policy. Shifting a life anchor that isn't set starts from this week's Monday, so
    /// -7 gives the Monday before and one elapsed week.
    /// </summary>
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Field<string>(CATEGORY_NAME, "Set Max Check In Current Life (USD)", SetMaxCheck),
        Button(CATEGORY_NAME, "Log Calendar Segmentation State", Module.LogCalendarSegmentationState),
        Button(CATEGORY_NAME, "Run Life Check Now", Module.RunLifeCheckNow),
        Button(CATEGORY_NAME, "Reinitialize User Cohort", Module.ReinitializeUserCohort),
        Entry("Reset Calendar Fields", Save.ResetPaymentSegmentationCalendarState),
        Button(CATEGORY_NAME, "Initialize As New Player", InitializeAsNewPlayer),
        Entry("Force Zero Week", () => SetAnchor(NextWeek)),
        Entry("Clear Zero Week (Anchor = This Monday UTC)", () => SetAnchor(ThisWeek)),
        Entry("Anchor = Next Monday UTC", () => SetAnchor(NextWeek)),
        .. new[] { -7, -1, 1 }.Select(days => Entry($"Shift First Play {days:+0;-0} Day{(Math.Abs(days) == 1 ? "" : "s")}", () => ShiftFirstPlay(days))),
        .. new[] { -7, 7 }.Select(days => Entry($"Shift Life Anchor {days:+0;-0} Days",
            () => SetAnchor((Save.CohortLifeAnchorTicks < 1 ? ThisWeek : new DateTime(Save.CohortLifeAnchorTicks)).AddDays(days)))),
        Entry("Toggle Confirming Purchase In Life", () => Save.HadConfirmingPurchaseInLife = !Save.HadConfirmingPurchaseInLife),
        Entry("Clear Max Check In Current Life", () => Save.MaxCheckInCurrentLife = 0),
        .. new[] { "0.99", "1.99", "4.99", "7.99" }.Select(price => Button(CATEGORY_NAME, $"Max Check = {price}", () => SetMaxCheck(price))),
        Button(CATEGORY_NAME, "Simulate Start Segment Exit (+8d First Play + Life Check)", SimulateStartSegmentExit),
        Button("InApp", "Log UserCohort nad DowngradeLag", Module.LogCalendarSegmentationState),
        Button("InApp", "Reset Segmentation Policy Id", () => Save.SegmentationPolicyId = ""),
        Button("InApp", "Run Cohort Migration", Module.RunCohortMigration),
        .. new[] { ("Up", config.GetNextHigherCohortName(Save.UserCohort)), ("Down", config.GetNextLowerCohortName(Save.UserCohort)) }.Where(step => step.Item2 != "")
            .Select(step => Button("InApp/Force Set Payer Cohort", $"{step.Item1}: {step.Item2}", () => Module.ForceSetUserCohort(step.Item2))),
        .. Cohorts.Select(cohort => Button("InApp/Force Set Payer Cohort", cohort.Name, () => Module.ForceSetUserCohort(cohort.Name))),
    ];

    /// <summary>
    /// Logs after the change, so the log shows the new state. SetMaxCheck logs by itself and is
    /// therefore put on plain buttons, or its state would be logged twice.
    /// </summary>
    private CheatItem Entry(string label, Action change) => Button(CATEGORY_NAME, label, () =>
    {
        change();
        Module.LogCalendarSegmentationState();
    });

    private void SetMaxCheck(string text)
    {
        // The invariant culture comes first, so that "4.99" from the preset buttons reads the same
        // on every device. NumberStyles.Float allows no thousands separators, so "4,99" fails
        // there and is tried again in the current culture, where a decimal comma makes it 4.99.
        // Text that fails both leaves the save as it was.
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var price) && !float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out price))
        {
            Log.Error($"#PaymentSegmentationCheatsPart# Unable to parse \"{text}\" as USD price.");
            return;
        }
        Save.MaxCheckInCurrentLife = price;
        Module.LogCalendarSegmentationState();
    }

    private void SetAnchor(DateTime anchor)
    {
        Save.CohortLifeAnchorTicks = anchor.Ticks;
        // The zero-week flag must follow the anchor: next week's Monday is still to come and gives
        // true, this week's has passed and gives false.
        Save.ApplyIsZeroWeek(PaymentWeekClock.IsZeroWeek(anchor.Ticks, Device.UtcNow));
    }

    private void ShiftFirstPlay(int days)
    {
        var save = saveStateProvider.NarrativeUserSave;
        // Without a saved date the shift counts from now. The flag set afterwards lets the next
        // shift build on this one, so two of -7 make 14 days.
        save.SaveFirstSessionStartDate((save.WasFirstSessionStartDateSaved ? save.GetFirstSessionStartDate() : Device.UtcNow).AddDays(days));
        save.WasFirstSessionStartDateSaved = true;
    }

    private void InitializeAsNewPlayer()
    {
        if (!IsCalendarPolicy("Initialize As New Player works only in calendar policy (live_ops_balance=feature_test)."))
            return;
        // This name counts as uninitialized. Cohort, calendar fields and first session date are
        // all reset before the module picks a cohort, so that it doesn't start from the former
        // life.
        Save.UserCohort = PaymentSegmentNames.UnknownCohort;
        Save.ResetPaymentSegmentationCalendarState();
        saveStateProvider.NarrativeUserSave.SaveFirstSessionStartDate(Device.UtcNow);
        Module.ReinitializeUserCohort();
    }

    private void SimulateStartSegmentExit()
    {
        if (!IsCalendarPolicy("Start segment simulation requires calendar policy (live_ops_balance=feature_test)."))
            return;
        Module.ForceSetUserCohort(PaymentSegmentNames.StartSegmentCustom);
        // One day more than the usual start segment of 7. The cohort and the date must be in place
        // before the life check; a config with a LifetimeDays above 8 needs a larger shift.
        ShiftFirstPlay(-8);
        Module.RunLifeCheckNow();
        Module.LogCalendarSegmentationState();
    }

    private bool IsCalendarPolicy(string warning)
    {
        var isCalendar = SegmentationPolicyIds.FromFeatureToggle(featureToggle) == SegmentationPolicyIds.CALENDAR;
        if (!isCalendar)
            Log.Warning($"#PaymentSegmentationCheatsPart# {warning}");
        return isCalendar;
    }
}
