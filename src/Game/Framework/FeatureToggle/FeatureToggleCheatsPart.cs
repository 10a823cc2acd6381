using System.Globalization;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Lets testers choose the variant of each feature. Some hold from the next start.</summary>
public sealed class FeatureToggleCheatsPart(List<IFeatureToggleItem> toggles, ISaveStateProvider saveStateProvider) : BaseCheatsPart
{
    /// <summary>Toggles whose page or entries are not called like their key.</summary>
    private static readonly Dictionary<string, (string Page, string Name)> Names = new()
    {
        ["ad_placements_enable"] = ("Ad Placements", "Ad Placements Enable"),
        ["cascades_balance"] = ("Cascade Balance", "Cascade Balance"),
        ["content_scaling_config"] = ("Content Scaling", "Content Scaling Config"),
        ["m3_levels_balance"] = ("Match3 LevelBalance", "LevelBalance"),
        ["m3_levels_pool"] = ("Match3 LevelPool", "LevelPool"),
        ["m3_segmentation_enable"] = ("Match3 Segmentation", "Match3 Segmentation Enable"),
        ["push_notifications_config"] = ("Push Notifications", "push_notifications_config"),
        ["skip_button_enabled"] = ("Skip Button", "Skip Button"),
        ["starter_pack_variant"] = ("Starter Pack", "Starter Pack"),
    };

    /// <summary>Reset buttons that testers know by another name.</summary>
    private static readonly Dictionary<string, string> ResetNames = new()
    {
        ["m3_levels_pool"] = "Reset Override LevelsPool",
        ["m3_segmentation_enable"] = "Rest Override Match3 Segmentation Enable",
        ["skip_button_enabled"] = "Rest Override Skip Button",
        ["starter_pack_variant"] = "Rest Override Starter Pack",
    };

    [CheatsGroup("Feature Toggle", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Entries() => toggles.SelectMany(toggle => toggle switch
    {
        VariantFeatureToggleItem variants =>
            EntriesOf(variants.Key, "-", variants.GetAvailableValues().Select(value => ($"Override {NamesOf(variants.Key).Name} | {value}", value))),
        PushNotificationsFeatureToggleItem notifications => EntriesOf(
            notifications.Key,
            notifications.GetRawValue(),
            [("Both enabled", Notifications(true, true)), ("Gameplay disabled", Notifications(true, false)), ("Both disabled", Notifications(false, false))]),
        _ => [],
    });

    private static (string Page, string Name) NamesOf(string key)
    {
        var title = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(key.Replace('_', ' '));
        return Names.GetValueOrDefault(key, (title, title));
    }

    private static string Notifications(bool forChurned, bool forGameplay) =>
        $$"""{"enable_push_for_churned":{{(forChurned ? "true" : "false")}},"enable_push_for_gameplay":{{(forGameplay ? "true" : "false")}}}""";

    private IEnumerable<CheatItem> EntriesOf(string key, string valueWithoutOverride, IEnumerable<(string Name, string Value)> offered)
    {
        var (page, name) = NamesOf(key);
        var current = saveStateProvider.FeatureToggleSave.TryGetValue(key, out var value) ? value : valueWithoutOverride;
        return
        [
            Field<string>(page, $"Override {name} | {current}", text => Override(key, text)),
            Button(page, ResetNames.GetValueOrDefault(key, $"Reset Override {name}"), () => Override(key, "")),
            .. offered.Select(variant => Button(page, variant.Name, () => Override(key, variant.Value))),
        ];
    }

    private void Override(string key, string value)
    {
        if (string.IsNullOrWhiteSpace(value))
            saveStateProvider.FeatureToggleSave.Remove(key);
        else
            saveStateProvider.FeatureToggleSave.Add(key, value);
        ModuleCheats.RebuildCheatsPanelView();
    }
}
