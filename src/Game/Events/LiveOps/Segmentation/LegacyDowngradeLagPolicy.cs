/*
 * Moves players between cohorts along the ways listed in the data, by a lag counter and the last
 * purchase price, both kept in the save. Purchases can reset or raise the lag, and offers that end
 * unbought lower it. Each of these paths changes the save first and then calls UpdateUserCohort,
 * which follows the ways until none is possible. The launcher supplies the finishes of offers and
 * the purchases log tells whether one was bought in time.
 */
using Orvat.HollinOfUsko.Saves;
using FloatRange = Orvat.DeveVudodad.Match3.Impl.Core.FloatRange;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// Counts what players buy against the offers that they let go by. This lag and their last purchase lead them from cohort to cohort.
/// </summary>
public sealed class LegacyDowngradeLagPolicy(ISaveStateProvider saveStateProvider, SegmentationData data, LiveOpsActionsLauncher launcher) : IPayersSegmentationPolicy
{
    /// <summary>Ways that lead in a circle end somewhere.</summary>
    private const int UPDATE_COHORT_TRANSACTIONS_LIMIT = 1000;

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    public void InitializeUserCohort(PayersSegmentationCohortChangedHandler? onCohortChanged) => UpdateUserCohort(onCohortChanged, "");

    /// <summary>
    /// The order matters: the lag is reset by the old cohort's threshold, then the price may move
    /// the player, and only then is the lag for the price added. That addition is first weighed at
    /// the next update.
    /// </summary>
    public void OnPurchase(float priceInUsd, string bundleName, PayersSegmentationCohortChangedHandler? onCohortChanged)
    {
        if (Save.UserCohort != PaymentSegmentNames.UnknownCohort && priceInUsd >= data.GetCohortResetDowngradeLagMinimalPurchase(Save.UserCohort))
        {
            Save.CohortDowngradeLag = 0;
            Log.Info($"#PayersSegmentation# CohortDowngradeLag reset by purchase. Cohort = {Save.UserCohort}. CohortDowngradeLag = 0");
        }
        Save.LastPurchaseSinceCohortChange = priceInUsd;
        UpdateUserCohort(onCohortChanged, bundleName);
        // Each range that holds the price adds its lag, so overlapping ranges add up.
        foreach (var lag in data.CohortDowngradeLagsByChecks.Where(lag => FloatRange.Parse(lag.CheckRange).IsInRange(priceInUsd)))
        {
            Save.CohortDowngradeLag += lag.CohortDowngradeLag;
            Log.Info($"#PayersSegmentation# CohortDowngradeLag increased by purchase. CohortDowngradeLag = {Save.CohortDowngradeLag}");
        }
    }

    /// <summary>Each offer that ended since the last look without a purchase counts.</summary>
    public void OnLaunchActionsCheckStarted(PayersSegmentationCohortChangedHandler? onCohortChanged)
    {
        var start = Save.LastSkipActionsCheckTicks;
        var end = Device.UtcNow.Ticks;
        // Moved on before any return, so that the next look begins here and no finish is counted
        // twice.
        Save.LastSkipActionsCheckTicks = end;
        // The first look, or a clock that was set back.
        if (start == 0 || end < start)
            return;
        var finishes = launcher.GetCountCohortDowngradeActionsFinishesInTimeRange(start, end, out var firstStart, out var firstFinish);
        if (finishes == 0)
            return;
        // Only the first finish is weighed against purchases; the later ones count as skipped.
        // Three finishes lower the lag by 3, or by 2 if a large enough purchase falls between the
        // trigger and the first finish. A single finish with such a purchase gives 0.
        var skipped = finishes - 1;
        if (!WasUserMadePurchaseInPeriod(launcher.GetLastCohortDowngradeLagTriggerTicks(firstStart), firstFinish, data.GetCohortSaveDowngradeLagMinimalPurchase(Save.UserCohort)))
            skipped++;
        if (skipped == 0)
            return;
        Save.CohortDowngradeLag -= skipped;
        Log.Info($"#PayersSegmentation# CohortDowngradeLag subtraction by skipped cohort downgrade lag triggers = {skipped}");
        UpdateUserCohort(onCohortChanged, "");
    }

    public void ForceSetUserCohort(string cohortName)
    {
        // A price left over from the former cohort would otherwise lead the player on at the next
        // update. The lag stays as it is.
        Save.LastPurchaseSinceCohortChange = 0;
        Save.UserCohort = cohortName;
    }

    /// <summary>
    /// Both ends of the period belong to it, and purchases without a date don't count.
    /// </summary>
    private bool WasUserMadePurchaseInPeriod(long startTicks, long endTicks, float minimalCheck) => saveStateProvider.InAppSave.GetPurchasesLog().Any(purchase =>
        purchase.PriceInUsd >= minimalCheck && purchase.PurchaseDate?.ToDateTime().Ticks is { } ticks && startTicks <= ticks && ticks <= endTicks);

    private void UpdateUserCohort(PayersSegmentationCohortChangedHandler? onCohortChanged, string bundleName)
    {
        var former = Save.UserCohort;
        // A saved cohort that the data no longer lists starts over as the unknown one.
        var cohort = Array.Exists(data.Cohorts, cohort => cohort.Name == former) ? former : PaymentSegmentNames.UnknownCohort;
        var (lag, lastPurchase) = (Save.CohortDowngradeLag, Math.Max(0, Save.LastPurchaseSinceCohortChange));
        // The first possible way in the order of the data wins. Each step adds its own lag and
        // sets the price to 0, so a purchase drives one step at most and further steps depend on
        // the lag. A lag of -2 and a way that adds 2 leave the next search with 0 and 0.
        for (var count = 0; Array.Find(data.CohortsTransactions, way => way.IsTransactionPossible(cohort, lastPurchase, lag)) is { } way; count++)
        {
            if (count == UPDATE_COHORT_TRANSACTIONS_LIMIT)
            {
                Log.Error("#PayersSegmentation# UpdateCohort transactions limit is exceeded");
                // Keeps the cohort and lag reached after 1000 steps and saves them below.
                break;
            }
            (cohort, lag, lastPurchase) = (way.ToCohort, lag + way.TransactionCohortDowngradeLag, 0);
        }
        // Whoever hears of the new cohort finds the rest as it should be.
        (Save.CohortDowngradeLag, Save.LastPurchaseSinceCohortChange) = (lag, lastPurchase);
        Save.UserCohort = cohort;
        if (cohort != former)
            onCohortChanged?.Invoke(former, cohort, bundleName);
    }
}
