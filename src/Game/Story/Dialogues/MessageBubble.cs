using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What somebody says, with their face and name.</summary>
public sealed class MessageBubble : FrameworkBehaviour<CharactersModule>
{
    [Inject] private ICharacters _characters = null!;
    [Inject] private CharactersResourcesProvider _charactersResourcesProvider = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IAssets _assets = null!;

    [Authored] private RectTransform _body = null!;
    [Authored] private SceneObject _portraitContainer = null!;
    [Authored] private Text _characterNameText = null!;
    [Authored] private CharTextDisplayer _messageText = null!;
    [Authored] private Text _text = null!;
    [Authored] private Image _bubbleImage = null!;
    [Authored] private Image _tailImage = null!;
    [Authored] private Image _headerImage = null!;
    [Authored] private Image _emoji = null!;
    [Authored] private Image _communicationForm = null!;

    /// <summary>The bubble's height without its text, and the least that it has.</summary>
    [Authored] private float _border = 0;
    [Authored] private float _smallestHeight = 0;

    public ICharTextDisplayer MessageText => _messageText;

    public void Initialize(DialogMessage message, BubbleCharMaterialSkin skin)
    {
        _characterNameText.Value = _localization.GetText(_charactersResourcesProvider.GetCharacterDataById(message.CharacterId).CharacterName);
        _headerImage.Color = skin.Header;
        _bubbleImage.Color = _tailImage.Color = skin.Bubble;
        _characterNameText.Color = skin.HeaderText ?? _characterNameText.Color;
        _text.Color = skin.BubbleText ?? _text.Color;
        Show(_emoji, _dialogsResourcesProvider.GetSprite(message.Emoji));
        if (_dialogsResourcesProvider.GetEffect(message.Emoji) is { } effect)
            _instantiator.Create(_assets.GetAsset(effect)!, _emoji.SceneObject);
        Show(_communicationForm, _dialogsResourcesProvider.GetSprite(message.CommunicationForm));
        if (_characters.GetCharacterPortraitAssetReference(message.CharacterId, message.Emotion) is { } portrait)
            _instantiator.Create(_assets.GetAsset(portrait)!, _portraitContainer);
        else
            Log.Error($"#MessageBubble# Cannot find emotion {message.Emotion} for character {message.CharacterId}!");
        var text = _localization.GetText(message.Parameter);
        _messageText.DisplayText(text);
        _body.SizeDelta = _body.SizeDelta with { Y = Math.Max(_smallestHeight, _text.GetPreferredSize(((RectTransform)_text.Transform).Size.X).Y + _border) };
    }

    private static void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.SceneObject.SetActive(sprite is not null);
    }
}
