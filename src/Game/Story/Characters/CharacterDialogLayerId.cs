using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Makes a canvas the layer of dialogs, whose number is only known when the game runs.</summary>
public sealed class CharacterDialogLayerId : FrameworkBehaviour<CharactersModule>, IGuiLayerId
{
    private readonly ReactiveProperty<int> _id = new(-1);

    public ReadOnlyReactiveProperty<int> Id => _id;

    [Inject]
    public void Constructor(CharactersModule charactersModule) => _id.Value = charactersModule.CharacterDialogLayer;
}
