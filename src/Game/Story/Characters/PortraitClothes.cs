using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Dresses a portrait that content has put somewhere as its person is dressed when it appears.</summary>
public sealed class PortraitClothes : FrameworkBehaviour<ICharacters>
{
    /// <summary>Lessons may be shown where there is no story.</summary>
    [Inject(Optional = true)] private ICharacters? _characters = null;
    [Inject] private IAssets _assets = null!;

    [Authored] private Image _image = null!;
    [Authored] private CharacterId _characterId = default;
    [Authored] private string _emotion = "";

    protected override void OnEnable()
    {
        if (_characters?.GetCharacterPortraitAssetReference(_characterId, _emotion) is { } portrait)
            _image.Sprite = _assets.GetAsset(portrait)!.GetComponent<Image>()!.Sprite;
    }
}
