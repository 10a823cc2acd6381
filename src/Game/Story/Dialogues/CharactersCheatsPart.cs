using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Plays any dialog: by its id, or by a press on its name.</summary>
public sealed class CharactersCheatsPart : BaseCheatsPartGeneric<CharactersModule>
{
    private const string Category = "Scene/CherDialogs";

    [Cheat]
    public IEnumerable<CheatItem> Entries() => [Field<string>(Category, "Start dialog", Start)];

    [CheatsGroup(Category, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Dialogs() =>
        from entry in Engine.Assets.Entries
        where entry.Kind == ContentKind.Data && entry.Id.EndsWith("-talk", StringComparison.Ordinal)
        orderby entry.Id
        select Button(entry.Id[..entry.Id.LastIndexOf('/')], entry.Id[(entry.Id.LastIndexOf('/') + 1)..], () => Start(entry.Id));

    private void Start(string id)
    {
        if (Engine.Assets.Load<CharacterDialogSequence>(id) is { } dialog)
            Module.StartDialog(dialog);
    }
}
