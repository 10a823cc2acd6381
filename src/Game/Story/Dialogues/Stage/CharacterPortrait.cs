/*
 * Prepares one face object per emotion for a character on the dialog stage, and shows one of them
 * at a time. Initialize has to run first: it fills the dictionary from which SetCharacterEmotion
 * later picks a face. The lit state is shared, since it decides whether a change of face or the
 * step into the light starts the particle effect. Stepping forward or back changes colour and
 * scale here, while the place on the stage is set from outside.
 */
using Engine.Animation;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Somebody on a stage, with all the faces that they will need there.</summary>
public sealed class CharacterPortrait : FrameworkBehaviour<CharactersModule>
{
    /// <summary>
    /// Both the start of a new face and the step forward or back take this long.
    /// </summary>
    private const float SecondsToChange = 0.22f;
    /// <summary>
    /// Scales of the whole portrait: whoever steps from 0.64 to 0.84 grows by about a third.
    /// </summary>
    private const float Behind = 0.64f;
    private const float Forward = 0.84f;

    /// <summary>How far eyes and mouth lie to the right of those who look there.</summary>
    private const float Turned = 8;

    private static readonly Color Shade = Color.Parse("#8489b4");

    private readonly Dictionary<string, SceneObject> _portraitTransformsById = [];

    [Inject] private ICharacters _characters = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IAssets _assets = null!;

    [Authored] private SceneObject _emotionsPlaceholder = null!;

    private SceneObject? _currentTransformEmotion;
    private bool _isLit;

    /// <summary>
    /// Looked up anew on the face that is shown. It is null before the first face and for faces
    /// without such a component, hence the null checks of its callers.
    /// </summary>
    private ParticleSystemController? Effect => _currentTransformEmotion?.GetComponent<ParticleSystemController>();

    public void Initialize(CharacterId characterId, IReadOnlyCollection<string> emotions)
    {
        // An emotion without a template is logged and skipped, so asking for it later leaves the
        // old face in place.
        foreach (var emotion in emotions)
            if (_characters.GetCharacterPortraitAssetReference(characterId, emotion) is { } template)
            {
                // The face hangs under the placeholder, which ReflectCharacterPortrait mirrors.
                // The shift of 8 to the right thus becomes one to the left for those who are
                // turned round.
                var face = _instantiator.Create(_assets.GetAsset(template)!, _emotionsPlaceholder);
                face.GetComponent<CharacterPortraitImageOffset>()?.MoveFor(CharacterPortraitWindowState.CharacterDialogWindow);
                ((RectTransform)face.Find("Face")!.Transform).AnchoredPosition += new Vector2(Turned, 0);
                face.SetActive(false);
                _portraitTransformsById[emotion] = face;
            }
            else
            {
                Log.Error($"Emotion {emotion} for character {characterId} not found");
            }
        // Needs at least one emotion, as First throws on an empty collection.
        SetCharacterEmotion(emotions.First());
        Paint(Shade);
    }

    /// <summary>A new face comes with a little start.</summary>
    public void SetCharacterEmotion(string emotion)
    {
        // An unknown emotion, or the face already shown, changes nothing and starts no effect.
        if (!_portraitTransformsById.TryGetValue(emotion, out var face) || face == _currentTransformEmotion)
            return;
        _currentTransformEmotion?.SetActive(false);
        _currentTransformEmotion = face;
        face.SetActive(true);
        // Begins a little too wide and too low; the tween brings it to 1, and OutBack swings
        // slightly beyond that.
        face.Transform.LocalScale = new Vector3(1.04f, 0.93f, 1);
        face.Transform.ScaleTo(1, SecondsToChange).With(Ease.OutBack).Play();
        if (_isLit)
            Effect?.PlayParticleSystem();
    }

    /// <summary>Lets them look the other way.</summary>
    public void ReflectCharacterPortrait() => _emotionsPlaceholder.Transform.LocalScale *= new Vector3(-1, 1, 1);

    /// <summary>Lets them step forward, into the light.</summary>
    public void ActivatePortrait()
    {
        // Whoever is lit already had their effect started by SetCharacterEmotion if the face
        // changed, so it isn't started again here.
        if (!_isLit)
            Effect?.PlayParticleSystem();
        _isLit = true;
        SceneObject.SiblingIndex = int.MaxValue;
        Paint(Color.White);
        Transform.ScaleTo(Forward, SecondsToChange).Play();
    }

    public void DeactivatePortrait()
    {
        _isLit = false;
        Effect?.StopParticleSystem();
        Paint(Shade);
        Transform.ScaleTo(Behind, SecondsToChange).Play();
    }

    private void Paint(Color light)
    {
        // Hidden faces are painted too, so that one shown later already has the right light.
        foreach (var picture in SceneObject.GetComponentsInChildren<Image>(includeInactive: true))
            picture.Color = light;
    }
}
