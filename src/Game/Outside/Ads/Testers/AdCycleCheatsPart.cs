using System.Globalization;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Takes testers to any moment of a day with ads.</summary>
public abstract class AdCycleCheatsPart(string feature, IDailyTime time, ICheatsAdsTargeting targeting) : BaseCheatsPartGeneric<IAdsTargeting>
{
    protected abstract IRewardedAdCycleSave Save { get; }

    protected abstract TimeSpan Cooldown { get; }

    protected IEnumerable<CheatItem> GetEntries() =>
    [
        Label("--- Current values ---"),
        Label($"ViewsCount: {Save.ViewsCount}"),
        Label($"CooldownStartTicks: {FormatTicks(Save.CooldownStartTicks)}"),
        Label($"CycleStartTicks: {FormatTicks(Save.CycleStartTicks)}"),
        Label($"LastViewTicks: {FormatTicks(Save.LastViewTicks)}"),
        Entry("Reset cycle", ForceReset),
        Entry("Force eligible", MakeEligible),
        Input($"Set ViewsCount (now: {Save.ViewsCount})", text => SetNumber(text, views => Save.ViewsCount = views)),
        Entry("Reset ViewsCount", () => Save.ViewsCount = 0),
        Entry("Reset Cooldown", () => Save.CooldownStartTicks = 0),
        Input("Set cooldown remaining (HH:MM or minutes)", SetCooldownRemaining),
        Entry("Reset Cycle Start", () => Save.CycleStartTicks = 0),
        Entry("Reset Last View Time", () => Save.LastViewTicks = 0),
    ];

    protected static CheatItem Label(string text) => Button("", text, () => { });

    protected static string FormatTicks(long ticks) => ticks < 1 ? "(not set)"
        : ticks > DateTime.MaxValue.Ticks ? $"{ticks}"
        : new DateTime(ticks).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    protected static void SetNumber(string text, Action<int> set)
    {
        if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            set(number);
    }

    protected abstract void ForceReset();

    protected CheatItem Entry(string name, Action press) => Button("", name, () =>
    {
        press();
        ModuleCheats.RebuildCheatsPanelView();
    });

    protected CheatItem Input(string name, Action<string> enter) => Field<string>("", name, text =>
    {
        enter(text);
        ModuleCheats.RebuildCheatsPanelView();
    });

    private void MakeEligible()
    {
        Save.ViewsCount = 0;
        Save.CooldownStartTicks = 0;
        targeting.EnableFeature(feature);
    }

    private void SetCooldownRemaining(string text)
    {
        int[] parts = [.. text.Split(':').Select(part => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1)];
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

    protected override TimeSpan Cooldown => TimeSpan.FromHours(balances.GetBalance(_targeting.GetCurrentCohortId() ?? "").CooldownHours);

    [CheatsGroup("AdsFeatures/DailyAdChest", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> DailyAdChestCheats() => GetEntries();

    protected override void ForceReset() => cycle.ForceReset();
}

public sealed class BankAdCheatsPart(
    IDailyTime time, ICheatsAdsTargeting targeting, BankAdCycle cycle, IBankAdSaveProvider saveProvider, CohortBalanceLoader<BankAdBalance> balances,
    BankAdPresenter presenter) : AdCycleCheatsPart("BankAd", time, targeting)
{
    private readonly ICheatsAdsTargeting _targeting = targeting;

    protected override IRewardedAdCycleSave Save => saveProvider.GetBankAdSave();

    protected override TimeSpan Cooldown => TimeSpan.FromMinutes(balances.GetBalance(_targeting.GetCurrentCohortId() ?? "").CooldownMinutes);

    [CheatsGroup("AdsFeatures/BankAd", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> BankAdCheats() =>
        [.. GetEntries(), Entry("Watch ad (debug)", () => presenter.RequestAdAsync(CancellationToken.None, Guid.NewGuid()).Forget())];

    protected override void ForceReset() => cycle.ForceReset();
}

public sealed class ClaimX2CheatsPart(
    ClaimX2Cycle cycle, IClaimX2SaveProvider saveProvider, IClock clock, ILevelRewardDoublingService doubling, ICheatsAdsTargeting targeting)
    : BaseCheatsPartGeneric<IClaimX2>
{
    private IClaimX2Save Save => saveProvider.GetClaimX2Save();

    [CheatsGroup("AdsFeatures/ClaimX2", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> ClaimX2Cheats()
    {
        cycle.RefreshCycleIfNeeded();
        return
        [
            Button("", $"ViewsCount: {Save.ViewsCount} / {cycle.ViewsPerDay}", () => { }),
            Button("", $"CycleStartTicks: {new DateTime(Save.CycleStartTicks):yyyy-MM-dd HH:mm:ss}", () => { }),
            Button("", $"Сейчас: {clock.UtcNow:yyyy-MM-dd HH:mm:ss}", () => { }),
            Button("", $"Часы: {SayClock()}", () => { }),
            Button("", $"Награда уровня удвоена: {doubling.IsLevelRewardDoubled}", () => { }),
            Entry("Reset ViewsCount", () => Save.ViewsCount = 0),
            Entry("Reset cycle", cycle.ForceReset),
            Entry("Force eligible", MakeEligible),
        ];
    }

    private string SayClock() => clock.IsSynchronized ? "привязаны к серверу"
        : clock.IsSyncPending ? "ждут привязки к серверу — перевод времени цикл не двигает"
        : "серверное время выключено, время берётся с устройства";

    private void MakeEligible()
    {
        Save.ViewsCount = 0;
        targeting.EnableFeature("ClaimX2");
    }

    private CheatItem Entry(string name, Action press) => Button("", name, () =>
    {
        press();
        ModuleCheats.RebuildCheatsPanelView();
    });
}
