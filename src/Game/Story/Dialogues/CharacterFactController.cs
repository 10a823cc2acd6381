using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Tells the whole name of somebody and something worth knowing about them.</summary>
public sealed class CharacterFactController : FrameworkBehaviour<CharactersModule>
{
    [Inject] private CharactersResourcesProvider _charactersResourcesProvider = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _characterName = null!;
    [Authored] private Text _newFact = null!;

    public void SetData(CharacterFactAction fact)
    {
        _characterName.Value = _localization.GetText(_charactersResourcesProvider.GetCharacterDataById(fact.CharacterId).CharacterFullName);
        _newFact.Value = _localization.GetText(fact.NewFactText);
    }
}
