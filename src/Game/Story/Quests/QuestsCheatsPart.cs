using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Leads testers through the quests without playing their levels.</summary>
public sealed class QuestsCheatsPart : BaseCheatsPartGeneric<QuestsModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle("Quests", "Enable Autocomplete", () => Module.IsTaskAutocompleteEnabled, isOn => Module.IsTaskAutocompleteEnabled = isOn),
    ];
}
