using Engine.Animation;
using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.Impl;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Shows one of the friends large. One fades over into the next.</summary>
public sealed class SideCharacterQuestsCenterDisplay : FrameworkBehaviour<ISideCharacterQuestsViewsModule>
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ICharactersGiftsModule _giftsModule = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private CharactersResourcesProvider _characters = null!;
    [Inject] private SideCharacterQuestsResourcesProvider _resources = null!;

    [Authored] private Text _textCharacterName = null!;

    /// <summary>Who they are, in a sentence.</summary>
    [Authored] private Text _textCharacterFact = null!;
    [Authored] private string _unknownNameKey = "";

    /// <summary>These two change places: one holds who is here, the other who goes.</summary>
    [Authored] private CanvasGroup _characterImage = null!;
    [Authored] private CanvasGroup _characterImageNew = null!;
    [Authored] private float _imageFadeDuration = 0.25f;
    [Authored] private SceneObject _fakeCharacter = null!;

    /// <summary>Around the portrait.</summary>
    [Authored] private Button _selectCharacterButton = null!;
    [Authored] private ITweenSequenceData _nearTweenData = null!;
    [Authored] private ITweenSequenceData _farTweenData = null!;

    /// <summary>Answers in place of those who are still to come.</summary>
    [Authored] private LockedCharacterHint _lockedCharacterHint = null!;
    [Authored] private Button _giftButton = null!;
    [Authored] private TweenViewAsync _giftView = null!;

    private int _characterId;
    private bool _isUnlocked;
    private CharacterGiftCollectUx _collectUx;
    private double _lastImageSetTime = double.NegativeInfinity;
    private Tween? _imageSequence;
    private ITweenSequence? _approach;

    public event Action<int>? OnCharacterSelected;

    /// <summary>Until it is taken, or the next midnight.</summary>
    private bool HasGift => _giftsModule.TryGetCharacterWithGift(out var generous) && generous == _characterId;

    public void SetCharacter(int characterId)
    {
        _characterId = characterId;
        _isUnlocked = _saveStateProvider.SideCharacterQuestsSave.IsCharacterUnlocked(characterId);
        var character = _characters.GetCharacterDataById((CharacterId)characterId);
        _textCharacterName.Value = _localization.GetText(_isUnlocked ? character.CharacterName : _unknownNameKey);
        _textCharacterFact.Value = _localization.GetText(character.CharacterPresentation);
        _textCharacterFact.SceneObject.SetActive(_isUnlocked);
        var image = _assets.GetAsset(_resources.ScrollViewProvider)!.GetScrollViewDataByCharacter(characterId)?.GetLarge(_isUnlocked);
        ChangeImage(image is null ? null : _assets.GetAsset(image));
        _lockedCharacterHint.InitializeForCharacter(characterId);
    }

    public void SetFakeCharacter()
    {
        (_characterId, _isUnlocked) = (0, false);
        _textCharacterName.Value = _localization.GetText(_unknownNameKey);
        _textCharacterFact.SceneObject.SetActive(false);
        ChangeImage(_fakeCharacter);
        _lockedCharacterHint.InitializeFake();
    }

    /// <summary>They come nearer.</summary>
    public void SetFactState() => Approach(CharacterGiftCollectUx.CharacterScreen, _nearTweenData);

    /// <summary>They step back into the row.</summary>
    public void SetCharactersListState() => Approach(CharacterGiftCollectUx.Selector, _farTweenData);

    /// <summary>What a press on the portrait does.</summary>
    public void OpenActiveCharacterFactView()
    {
        if (_isUnlocked)
            OnCharacterSelected?.Invoke(_characterId);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _selectCharacterButton.Clicked += OpenActiveCharacterFactView;
        _giftButton.Clicked += CollectGift;
    }

    protected override void OnStart() => this.Watch(static display => display.HasGift).Subscribe(ShowGift).AddTo(this);

    private void CollectGift() => _giftsModule.CollectGift(_collectUx);

    private void ShowGift(bool hasGift) => (hasGift ? _giftView.Show() : _giftView.Hide()).Forget();

    private void Approach(CharacterGiftCollectUx collectUx, ITweenSequenceData animation)
    {
        _collectUx = collectUx;
        _approach?.Stop();
        _approach = animation.CreateTweenSequence(_selectCharacterButton.Transform, isTakingOver: true);
        _approach.Play(0);
    }

    private void ChangeImage(SceneObject? image)
    {
        // Whoever leafs through the row quickly sees each of them at once.
        var isFading = GameTime.Unscaled.Now - _lastImageSetTime >= _imageFadeDuration;
        _lastImageSetTime = GameTime.Unscaled.Now;
        _imageSequence?.Complete();
        (_characterImage, _characterImageNew) = (_characterImageNew, _characterImage);
        if (image is not null)
            _instantiator.Create(image, _characterImage.SceneObject);
        _imageSequence = new FloatTween(() => 0, SetFading, 1, _imageFadeDuration) { Target = this, Clock = GameTime.Unscaled };
        _imageSequence.Completed += () => Clear(_characterImageNew);
        if (isFading)
            _imageSequence.Play();
        else
            _imageSequence.Complete();
    }

    private void SetFading(float share) => (_characterImage.Alpha, _characterImageNew.Alpha) = (share, 1 - share);

    private static void Clear(CanvasGroup image)
    {
        foreach (var child in image.SceneObject.Children.ToArray())
            child.Destroy();
    }
}
