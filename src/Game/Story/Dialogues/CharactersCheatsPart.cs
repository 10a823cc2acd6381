using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Plays any dialog.</summary>
public sealed class CharactersCheatsPart : BaseCheatsPartGeneric<CharactersModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() => [Field<string>("Scene/CherDialogs", "Start dialog", Start)];

    private void Start(string id)
    {
        if (Engine.Assets.Load<CharacterDialogSequence>(id) is { } dialog)
            Module.StartDialog(dialog);
    }
}
