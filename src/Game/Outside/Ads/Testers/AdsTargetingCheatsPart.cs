/*
 * Lets testers choose their cohort, switch ad features, replace ads with fakes and force the newer
 * ad placements on. AdsTargetingCheatsPart works through the targeting module and the view point,
 * whose overrides AdViewPoint consults at its next readiness check or show;
 * AdPlacementsRolloutCheatsPart writes its override into the feature toggle save. In the first,
 * current values stand in the names of entries without an action, and pressing one merely rebuilds
 * the page.
 */
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Puts testers into any group of players, and lets them have ads without ads.</summary>
public sealed class AdsTargetingCheatsPart(ICheatsViewPoint viewPoint, HouseAds houseAds) : AdsCheatsPart<ICheatsAdsTargeting>
{
    [CheatsGroup("Targeting/Cohort", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Cohorts() =>
    [
        Entry($"Current cohort: {Module.GetCurrentCohortId() ?? "(none)"}"),
        Entry("Clear cohort override", Module.ClearCohortCheatOverride),
        .. Module.GetCohortIds().Select(id => Entry($"Switch to: {id}", () => Module.SetCohortForCheat(id))),
    ];

    /// <summary>
    /// Yields three entries per feature, a state line and its two switches, so two features make
    /// six. The state is read when the page is built, hence the rebuild after each switch.
    /// </summary>
    [CheatsGroup("Targeting/Features", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Features() => Module.GetFeatures().SelectMany(feature => new[]
    {
        Entry($"{feature.Name} [{(feature.IsActive ? "ON" : "OFF")}]"),
        Entry($"  → Disable {feature.Name}", () => Module.DisableFeature(feature.Name)),
        Entry($"  → Enable {feature.Name}", () => Module.EnableFeature(feature.Name)),
    });

    /// <summary>
    /// Readiness has three states: null leaves it to the ads controller, true and false replace its
    /// answer. A fake show still passes the readiness check in ShowAdAsync, so without a loaded ad
    /// testers need Force true as well, and the chosen outcome counts only while the fake is on.
    /// Disabling the fake also puts its duration back to 2 seconds.
    /// </summary>
    [CheatsGroup("Targeting/ViewPoint", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> ViewPoint() =>
    [
        Entry($"Force IsAdReady [{viewPoint.CheatForceAdReadyOverride switch { null => "OFF", true => "true", _ => "false" }}]"),
        Entry("  → Force true (ad ready)", () => viewPoint.SetCheatForceAdReady(true)),
        Entry("  → Force false (ad not ready)", () => viewPoint.SetCheatForceAdReady(false)),
        Entry("  → Clear override (use actual state)", () => viewPoint.SetCheatForceAdReady(null)),
        Entry($"Fake ShowAdAsync [{(viewPoint.IsCheatFakeShowAdEnabled ? "ON" : "OFF")}] ({viewPoint.CheatFakeShowAdDuration}s)"),
        Entry("  → Enable Fake ShowAdAsync (2s)", () => viewPoint.SetCheatFakeShowAdEnabled(true, 2)),
        Entry("  → Enable Fake ShowAdAsync (5s)", () => viewPoint.SetCheatFakeShowAdEnabled(true, 5)),
        Entry("  → Disable Fake ShowAdAsync", () => viewPoint.SetCheatFakeShowAdEnabled(false, 2)),
        Entry($"Fake show outcome [{viewPoint.CheatFakeShowAdOutcome}]"),
        Entry("  → Success (просмотр подтверждён)", () => viewPoint.SetCheatFakeShowAdOutcome(AdViewOutcome.Success)),
        Entry("  → Not confirmed (закрыл, не досмотрев)", () => viewPoint.SetCheatFakeShowAdOutcome(AdViewOutcome.NotConfirmed)),
        Entry("  → Failed (показ сорвался)", () => viewPoint.SetCheatFakeShowAdOutcome(AdViewOutcome.Failed)),
        Entry($"Notices left today: {houseAds.PagesLeftToday}"),
        Entry("  → All of them again", houseAds.ForgetToday),
    ];
}

/// <summary>Shows testers why they have the newer places for ads, or have not.</summary>
public sealed class AdPlacementsRolloutCheatsPart(IFeatureToggle featureToggle) : AdsCheatsPart<ISaveStateProvider>
{
    private IFeatureToggleSave Overrides => Module.FeatureToggleSave;

    /// <summary>
    /// Looks only at whether the key is there, not at its value, so an override with any text
    /// counts as forced.
    /// </summary>
    private bool IsForced => Overrides.TryGetValue(AdPlacementsRollout.ForcedEnabled, out _);

    [CheatsGroup("AdsFeatures/Rollout", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Reasons() =>
    [
        Label($"Признак из Firebase (ad_placements_enable): {Say(featureToggle.IsAdPlacementsEnabled())}"),
        Label($"Признак от сервера (adrewards_620): {Say(Module.AdPlacementsRolloutSave.IsEnabled)}"),
        Toggle("", "Принудительно включить", () => IsForced, Force),
        Label("Действует со следующего запуска"),
    ];

    private static string Say(bool isOn) => isOn ? "включён" : "выключен";

    /// <summary>
    /// Turning it off removes the key instead of storing "false", because IsForced would take a
    /// stored "false" for on.
    /// </summary>
    private void Force(bool isOn)
    {
        if (isOn)
            Overrides.Add(AdPlacementsRollout.ForcedEnabled, "true");
        else
            Overrides.Remove(AdPlacementsRollout.ForcedEnabled);
    }
}
