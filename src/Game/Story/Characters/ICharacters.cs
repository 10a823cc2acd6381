using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters;

/// <summary>Shows the faces of the cast and lets them talk.</summary>
public interface ICharacters : IModule
{
    bool IsCharacterDialogActive { get; }

    Task<SceneObject?> GetCharacterPortrait(CharacterId characterId, string emotion);

    /// <summary>In the clothes that they wear at the moment, if they have faces for them. None for a face that nobody drew.</summary>
    IAssetReference<SceneObject>? GetCharacterPortraitAssetReference(CharacterId characterId, string emotion);

    /// <summary>Opens a dialog. It has the player's attention until its view is invisible again.</summary>
    IGuiItem StartDialog(CharacterDialogSequence dialog);
}
