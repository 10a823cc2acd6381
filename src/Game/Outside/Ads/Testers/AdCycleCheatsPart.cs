/*
 * Builds the tester pages for three ad offers: each page lists saved view counts and times, then
 * offers entries that change them. AdCycleCheatsPart holds what the daily chest and the bank ad
 * share and works through the Save and Cooldown that its subclasses supply, while
 * ClaimX2CheatsPart stands on AdsCheatsPart alone and has no cooldown to edit. Entries act at once
 * and the page is rebuilt after each, so that the labels show the new values. Times are kept as
 * ticks, where anything below 1 reads as not set.
 */
using System.Globalization;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Takes testers to any moment of a day with ads.</summary>
public abstract class AdCycleCheatsPart(string feature, IDailyTime time, ICheatsAdsTargeting targeting) : AdsCheatsPart<IAdsTargeting>
{
    protected abstract IRewardedAdCycleSave Save { get; }

    protected abstract TimeSpan Cooldown { get; }

    protected IEnumerable<CheatItem> Values =>
    [
        Label("--- Current values ---"),
        Label($"ViewsCount: {Save.ViewsCount}"),
        Label($"CooldownStartTicks: {Save.CooldownStartTicks} ({FormatTicks(Save.CooldownStartTicks)})"),
        Label($"CycleStartTicks: {Save.CycleStartTicks} ({FormatTicks(Save.CycleStartTicks)})"),
        Label($"LastViewTicks: {Save.LastViewTicks} ({FormatTicks(Save.LastViewTicks)})"),
    ];

    /// <summary>
    /// The bound of int.MaxValue on ViewsCount keeps the cast to int lossless: 3000000000 is
    /// refused and the count stays.
    /// </summary>
    protected IEnumerable<CheatItem> Changes =>
    [
        NumberInput("ViewsCount", Save.ViewsCount, views => Save.ViewsCount = (int)views, int.MaxValue),
        Entry("Reset ViewsCount", () => Save.ViewsCount = 0),
        Entry("Reset Cooldown", () => Save.CooldownStartTicks = 0),
        Input($"Set cooldown remaining (HH:MM or minutes){SayRemaining()}", SetCooldownRemaining),
        Entry("Reset Cycle Start", () => Save.CycleStartTicks = 0),
        Entry("Reset Last View Time", () => Save.LastViewTicks = 0),
    ];

    /// <summary>
    /// Clears the views and the cooldown and turns the feature on; CycleStartTicks and
    /// LastViewTicks stay as they were, so the running cycle isn't restarted here.
    /// </summary>
    protected void MakeEligible()
    {
        Save.ViewsCount = 0;
        Save.CooldownStartTicks = 0;
        targeting.EnableFeature(feature);
    }

    private string SayRemaining()
    {
        // The cooldown ends at its start plus Cooldown. With a start of 09:30, a cooldown of 4
        // hours and the time at 12:00, this leaves 01:30:00; an unset start or a cooldown already
        // over gives no text.
        var remaining = Save.CooldownStartTicks < 1 ? TimeSpan.Zero : new DateTime(Save.CooldownStartTicks) + Cooldown - time.GetDateTime();
        return remaining > TimeSpan.Zero ? $" (now: {remaining:hh\\:mm\\:ss})" : "";
    }

    private void SetCooldownRemaining(string text)
    {
        // Signs, spaces, letters and empty parts become -1, and one such part leaves the save
        // untouched, so an empty text or "1:" does nothing.
        int[] parts = [.. text.Split(':').Select(part => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1)];
        // Works back from the wanted remainder to the start that SayRemaining will read: at 12:00
        // with a cooldown of 4 hours, "1:30" stores 09:30. A single number is minutes, so "90"
        // stores the same; parts after the second are ignored.
        if (!parts.Contains(-1))
            Save.CooldownStartTicks = (time.GetDateTime() + (parts is [var hours, var minutes, ..] ? new TimeSpan(hours, minutes, 0) : TimeSpan.FromMinutes(parts[0])) - Cooldown).Ticks;
    }
}

public sealed class DailyAdChestCheatsPart(
    IDailyTime time, ICheatsAdsTargeting targeting, DailyCycle cycle, IDailyAdChestSaveProvider saveProvider, CohortBalanceLoader<DailyAdChestBalance> balances)
    : AdCycleCheatsPart("DailyAdChest", time, targeting)
{
    private readonly ICheatsAdsTargeting _targeting = targeting;

    protected override IRewardedAdCycleSave Save => saveProvider.GetDailyAdChestSave();

    /// <summary>
    /// Asks for the current cohort at each read, so switching cohort changes both the remaining
    /// time shown and the start worked out from a typed remainder. The chest's balance counts in
    /// hours, the bank ad's in minutes.
    /// </summary>
    protected override TimeSpan Cooldown => TimeSpan.FromHours(balances.GetBalance(_targeting.GetCurrentCohortId() ?? "").CooldownHours);

    [CheatsGroup("AdsFeatures/DailyAdChest", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> DailyAdChestCheats() =>
    [
        .. Values,
        Entry("Refresh", cycle.ForceReset),
        Entry("Force eligible", MakeEligible),
        .. Changes,
        NumberInput("CooldownStartTicks", Save.CooldownStartTicks, ticks => Save.CooldownStartTicks = ticks),
        NumberInput("CycleStartTicks", Save.CycleStartTicks, ticks => Save.CycleStartTicks = ticks),
        NumberInput("LastViewTicks", Save.LastViewTicks, ticks => Save.LastViewTicks = ticks),
    ];
}

public sealed class BankAdCheatsPart(
    IDailyTime time, ICheatsAdsTargeting targeting, BankAdCycle cycle, IBankAdSaveProvider saveProvider, CohortBalanceLoader<BankAdBalance> balances,
    BankAdPresenter presenter) : AdCycleCheatsPart("BankAd", time, targeting)
{
    private readonly ICheatsAdsTargeting _targeting = targeting;

    protected override IRewardedAdCycleSave Save => saveProvider.GetBankAdSave();

    protected override TimeSpan Cooldown => TimeSpan.FromMinutes(balances.GetBalance(_targeting.GetCurrentCohortId() ?? "").CooldownMinutes);

    /// <summary>
    /// The debug ad starts under a fresh id and isn't awaited, so the rebuild that follows the
    /// press can come before the ad ends and still show the old counts.
    /// </summary>
    [CheatsGroup("AdsFeatures/BankAd", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> BankAdCheats() =>
    [
        .. Values,
        Entry("Reset cycle", cycle.ForceReset),
        Entry("Force eligible", MakeEligible),
        Entry("Watch ad (debug)", () => presenter.RequestAdAsync(CancellationToken.None, Guid.NewGuid()).Forget()),
        .. Changes,
    ];
}

public sealed class ClaimX2CheatsPart(
    IClaimX2Cycle cycle, IClaimX2CycleCheats cycleCheats, IClaimX2SaveProvider saveProvider, IClock clock, ILevelRewardDoublingService doubling,
    ICheatsAdsTargeting targeting)
    : AdsCheatsPart<IClaimX2>
{
    private IClaimX2Save Save => saveProvider.GetClaimX2Save();

    [CheatsGroup("AdsFeatures/ClaimX2", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> ClaimX2Cheats()
    {
        // Comes before the labels are made, so that the counts and the cycle start are read after
        // any refresh that was due.
        cycleCheats.RefreshCycleIfNeeded();
        return
        [
            Label("--- Current values ---"),
            Label($"ViewsCount: {cycle.ViewsCount} / {cycle.ViewsPerDay}"),
            Label($"RemainingViews: {cycle.RemainingViews}, next cycle in {cycle.GetTimeUntilNextCycle():hh\\:mm\\:ss}"),
            Label($"CycleStartTicks: {Save.CycleStartTicks} ({FormatTicks(Save.CycleStartTicks)})"),
            Label($"Сейчас: {clock.UtcNow:yyyy-MM-dd HH:mm:ss}"),
            Label($"Часы: {SayClock()}"),
            Label($"Награда уровня удвоена: {doubling.IsLevelRewardDoubled}"),
            NumberInput("ViewsCount", Save.ViewsCount, views => Save.ViewsCount = (int)views, int.MaxValue),
            Entry("Reset ViewsCount", () => Save.ViewsCount = 0),
            Entry("Reset cycle", cycleCheats.ForceReset),
            Entry("Force eligible", MakeEligible),
        ];
    }

    /// <summary>
    /// Synchronized wins over pending; only when neither holds is the device's time named as the
    /// source.
    /// </summary>
    private string SayClock() => clock.IsSynchronized ? "привязаны к серверу"
        : clock.IsSyncPending ? "ждут привязки к серверу — перевод времени цикл не двигает"
        : "серверное время выключено, время берётся с устройства";

    private void MakeEligible()
    {
        Save.ViewsCount = 0;
        targeting.EnableFeature("ClaimX2");
    }
}
