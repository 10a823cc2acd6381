using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Tells a dialog on a stage: everybody who has something to say stands there from the beginning, and the light is on whoever speaks.</summary>
public sealed class DialogCharactersController : BaseDialogActionPlayer<DialogMessage>, IDataConsumer
{
    private const float SecondsToStepForward = 0.2f;
    private const float Behind = 0.64f;
    private const float Forward = 0.84f;

    private static readonly Color Shade = Color.Parse("#8489b4");

    private readonly Dictionary<CharacterId, RectTransform> _charactersPortraitsById = [];

    [Inject] private ICharacters _characters = null!;
    [Inject] private CharactersResourcesProvider _charactersResourcesProvider = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private ISound _soundModule = null!;

    [Authored] private CharactersDialogPositionsController _charactersDialogPositionsController = null!;
    [Authored] private CharactersDialogBalloon _balloon = null!;
    [Authored] private SceneObject _portraitsContainer = null!;
    [Authored] private SceneObject _place = null!;
    [Authored] private DialogInputGate _inputGate = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        foreach (var message in dataProvider?.GetData<CharacterDialogSequence>()?.DialogActions.OfType<DialogMessage>() ?? [])
            if (!_charactersPortraitsById.ContainsKey(message.CharacterId))
            {
                var portrait = (RectTransform)_instantiator.Create(_place, _portraitsContainer).Transform;
                _charactersPortraitsById[message.CharacterId] = portrait;
                _charactersDialogPositionsController.SetUpCharacterPosition(message.CharacterId, portrait, message.IsLeftSide);
                ShowFace(portrait, message, Shade);
            }
    }

    protected override async Task PlayAsync(DialogMessage action, CancellationToken cancellation)
    {
        if (_dialogsResourcesProvider.ReplicaChangeSound is { } sound)
            _soundModule.PlaySound(sound);
        SetPortraitActivity(action);
        var place = _charactersDialogPositionsController.GetPlaceholder(_charactersDialogPositionsController.GetCurrentPortraitState(action.CharacterId));
        var name = _localization.GetText(_charactersResourcesProvider.GetCharacterDataById(action.CharacterId).CharacterName);
        await _inputGate.WaitUntilRead(_balloon.Say(place, name, _localization.GetText(action.Parameter)), cancellation);
    }

    private void SetPortraitActivity(DialogMessage message)
    {
        foreach (var (id, portrait) in _charactersPortraitsById)
        {
            var isSpeaking = id == message.CharacterId;
            if (isSpeaking)
            {
                ShowFace(portrait, message, Color.White);
                portrait.SceneObject.SiblingIndex = int.MaxValue;
            }
            else
            {
                Paint(portrait, Shade);
            }
            portrait.ScaleTo(isSpeaking ? Forward : Behind, SecondsToStepForward).Play();
        }
    }

    private void ShowFace(RectTransform portrait, DialogMessage message, Color light)
    {
        foreach (var former in portrait.SceneObject.Children.ToList())
            former.Destroy();
        if (_characters.GetCharacterPortraitAssetReference(message.CharacterId, message.Emotion) is { } face)
            _instantiator.Create(_assets.GetAsset(face)!, portrait.SceneObject);
        Paint(portrait, light);
    }

    private static void Paint(RectTransform portrait, Color light)
    {
        foreach (var picture in portrait.SceneObject.GetComponentsInChildren<Image>())
            picture.Color = light;
    }
}
