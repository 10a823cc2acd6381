/*
 * Connects the steps of a dialog with the portraits, their places and the balloon. SetData makes
 * the portraits, and the later calls for messages and portrait steps find them by character, so it
 * has to run before them. For a message the speaker is brought on stage and lit, then the balloon
 * gets the text and its displayer goes back to the caller. When the dialog hides, the balloon
 * disappears and everybody leaves the stage.
 */
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>
/// Brings everybody of a dialog onto its stage, and lights whoever speaks. They stand there from the beginning, but for those whom a step of their own
/// lets come later. What they show hangs over them.
/// </summary>
public sealed class DialogCharactersController : FrameworkBehaviour<CharactersModule>, IDataConsumer, IDialogMessagesView
{
    private readonly Dictionary<CharacterId, CharacterPortrait> _characterPortraitsById = [];

    [Inject] private CharactersResourcesProvider _charactersResourcesProvider = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IAssets _assets = null!;

    [Authored] private CharactersDialogPositionsController _charactersDialogPositionsController = null!;
    [Authored] private CharactersDialogBalloon _balloon = null!;
    [Authored] private CharacterDialog _dialog = null!;
    [Authored] private SceneObject _portraitsContainer = null!;
    [Authored] private SceneObject _portrait = null!;
    [Authored] private SceneObject _answers = null!;
    [Authored] private SceneObject _pictures = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        // Answer options are left out, so they bring nobody onto the stage. Without data the list
        // is empty and no portraits are made.
        var steps = dataProvider?.GetData<CharacterDialogSequence>()?.DialogActions.OfType<DialogAction>().Where(step => step is not DialogAnswerOption) ?? [];
        // Others leave the places to those who are told where to stand.
        foreach (var person in steps.GroupBy(step => step.CharacterId).OrderBy(person => FindPlace(person) is null))
        {
            var portrait = _instantiator.Create(_portrait, _portraitsContainer).GetComponent<CharacterPortrait>()!;
            // Gathers the emotions of all this person's steps, so that each face is ready before
            // it is needed. A group has at least one step, so Initialize gets at least one
            // emotion.
            portrait.Initialize(person.Key, [.. person.Select(step => step.Emotion).Distinct()]);
            _characterPortraitsById[person.Key] = portrait;
            // A place named by the person's first step wins. Otherwise their first message tells
            // the side, and those without a message start on the left.
            _charactersDialogPositionsController.SetUpCharacterPosition(
                person.Key, portrait,
                FindPlace(person) ?? _charactersDialogPositionsController.FindPlace(person.OfType<DialogMessage>().FirstOrDefault()?.IsLeftSide ?? true));
            // Whoever begins with another kind of step waits in the wing until a step brings them
            // in.
            if (person.First() is DialogMessage)
                _charactersDialogPositionsController.ShowCharacter(person.Key);
        }
        // ShowCharacter has just set them moving all at once; this replaces those movements with
        // staggered ones.
        _charactersDialogPositionsController.ReturnAllCharactersToBasePositions();

        // A change of emotion names no place, and neither does a step without a parameter: both
        // give null.
        static PortraitState? FindPlace(IEnumerable<DialogAction> person) =>
            person.First() is PortraitAction { Parameter: not PortraitState.ChangeEmotion and var place } ? place : null;
    }

    public ICharTextDisplayer AddMessageNew(DialogMessage message)
    {
        // Brings in a speaker who is still off stage or has left it; otherwise it changes nothing.
        _charactersDialogPositionsController.ShowCharacter(message.CharacterId);
        SetPortraitActivity(message);
        var name = _localization.GetText(_charactersResourcesProvider.GetCharacterDataById(message.CharacterId).CharacterName);
        // The balloon points to the speaker's base place rather than to the portrait, which may
        // still be on its way there.
        var text = _balloon.Say(
            _charactersDialogPositionsController.GetBasePlaceholder(message.CharacterId), name, _localization.GetText(message.Parameter),
            _dialogsResourcesProvider.GetSprite(message.Emoji));
        // Must come after Say, which destroys whatever hangs under the emoji.
        if (_dialogsResourcesProvider.GetEffect(message.Emoji) is { } effect)
            _instantiator.Create(_assets.GetAsset(effect)!, _balloon.Emoji);
        return text;
    }

    public DialogAnswerButton AddAnswer(DialogAnswerButton template) => _instantiator.Create(template.SceneObject, _answers).GetComponent<DialogAnswerButton>()!;

    /// <summary>The question is answered, and the next to speak says what they think of it.</summary>
    public void EndQuestion(string answer) => _balloon.Hide();

    public SceneObject AddEventMessage(SceneObject template) => _instantiator.Create(template, _pictures);

    /// <summary>Puts the light on whose step it is.</summary>
    public void SetPortraitActivity(DialogAction action)
    {
        // Needs a character for whom SetData made a portrait, as the lookups below throw for
        // others.
        foreach (var (id, portrait) in _characterPortraitsById)
            if (id != action.CharacterId)
                portrait.DeactivatePortrait();
        // The face changes before the light comes on. For somebody unlit the effect then starts
        // with ActivatePortrait, and for somebody lit with the new face, so it doesn't start
        // twice.
        _characterPortraitsById[action.CharacterId].SetCharacterEmotion(action.Emotion);
        _characterPortraitsById[action.CharacterId].ActivatePortrait();
    }

    /// <summary>
    /// The light and the places stay as they are.
    /// </summary>
    public void ChangeEmotion(DialogAction action) => _characterPortraitsById[action.CharacterId].SetCharacterEmotion(action.Emotion);

    protected override void OnStart() => _dialog.OnHide += () =>
    {
        _balloon.Hide();
        _charactersDialogPositionsController.HideAllCharacters();
    };
}
