using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A card with somebody's picture, their whole name and something worth knowing about them.</summary>
public sealed class CharacterFactView : FrameworkBehaviour<CharactersModule>, IDataConsumer
{
    [Inject] private ICharacters _characters = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IAssets _assets = null!;

    [Authored] private SceneObject _characterConteiner = null!;
    [Authored] private CharacterFactController _characterFactController = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<CharacterFactAction>() is not { } fact)
            return;
        _characterFactController.SetData(fact);
        if (_characters.GetCharacterPortraitAssetReference(fact.CharacterId, fact.Emotion) is { } portrait)
            _instantiator.Create(_assets.GetAsset(portrait)!, _characterConteiner).GetComponent<CharacterPortraitImageOffset>()?.MoveFor(CharacterPortraitWindowState.CharacterWindow);
    }

    /// <summary>Who reads with the keyboard reads on with it.</summary>
    protected override void OnUpdate()
    {
        if (Input.AxisWentDown("Submit"))
            GetComponent<IView>()?.Hide();
    }
}
