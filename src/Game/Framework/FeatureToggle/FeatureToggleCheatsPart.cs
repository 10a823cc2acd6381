using System.Globalization;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FeatureToggle.Impl;

/// <summary>Lets testers choose the variant of each feature. Some hold from the next start.</summary>
public sealed class FeatureToggleCheatsPart(List<IFeatureToggleItem> toggles, ISaveStateProvider saveStateProvider) : BaseCheatsPart
{
    [CheatsGroup("Feature Toggle", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Entries() => toggles.OfType<VariantFeatureToggleItem>().SelectMany(EntriesOf);

    private IEnumerable<CheatItem> EntriesOf(VariantFeatureToggleItem toggle)
    {
        var name = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(toggle.Key.Replace('_', ' '));
        var current = saveStateProvider.FeatureToggleSave.TryGetValue(toggle.Key, out var value) ? value : "-";
        return
        [
            Field<string>(name, $"Override {name} | {current}", text => Override(toggle, text)),
            Button(name, $"Reset Override {name}", () => Override(toggle, "")),
            .. toggle.GetAvailableValues().Select(variant => Button(name, $"Override {name} | {variant}", () => Override(toggle, variant))),
        ];
    }

    private void Override(VariantFeatureToggleItem toggle, string value)
    {
        if (string.IsNullOrWhiteSpace(value))
            saveStateProvider.FeatureToggleSave.Remove(toggle.Key);
        else
            saveStateProvider.FeatureToggleSave.Add(toggle.Key, value);
        ModuleCheats.RebuildCheatsPanelView();
    }
}
