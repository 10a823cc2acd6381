/*
 * Plays two kinds of dialog steps on the stage: movements of a portrait, and the card that
 * introduces somebody. Both light the person through DialogCharactersController and move them
 * through CharactersDialogPositionsController. The input gate sets the pace: when hurried, a
 * movement isn't waited for and a card is left out.
 */
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Lets somebody come onto the stage, walk about there or leave it, or only change their face.</summary>
public sealed class PortraitActionPlayer : BaseDialogActionPlayer<PortraitAction>
{
    /// <summary>
    /// Shorter than the 0.45 seconds of a movement, so the next step may begin while the portrait
    /// still slides.
    /// </summary>
    private const float SecondsBetween = 0.3f;

    [Authored] private DialogCharactersController _dialogCharactersController = null!;
    [Authored] private CharactersDialogPositionsController _charactersDialogPositionsController = null!;
    [Authored] private DialogInputGate _inputGate = null!;

    protected override async Task PlayAsync(PortraitAction action, CancellationToken cancellation)
    {
        // Returns before the light moves, and without a pause, so the next step can follow at
        // once.
        if (action.Parameter == PortraitState.ChangeEmotion)
        {
            _dialogCharactersController.ChangeEmotion(action);
            return;
        }
        _dialogCharactersController.SetPortraitActivity(action);
        // Invisible has to be sorted out before the general case, which would take it for a place
        // to stand. A step without a parameter brings the person to the base place they already
        // have.
        if (action.Parameter == PortraitState.Invisible)
            _charactersDialogPositionsController.HideCharacter(action.CharacterId);
        else if (action.Parameter is { } place)
            _charactersDialogPositionsController.MoveCharacterToPosition(action.CharacterId, place);
        else
            _charactersDialogPositionsController.ShowCharacter(action.CharacterId);
        if (!_inputGate.IsHurried)
            await Wait.Seconds(SecondsBetween, cancellation: cancellation);
    }
}

/// <summary>Introduces somebody: the others make room for them and their card.</summary>
public sealed class StageFactPlayer : BaseDialogActionPlayer<CharacterFactAction>
{
    [Authored] private DialogCharactersController _dialogCharactersController = null!;
    [Authored] private CharactersDialogPositionsController _charactersDialogPositionsController = null!;
    [Authored] private CharactersDialogBalloon _balloon = null!;
    [Authored] private CharacterFactController _characterFactController = null!;
    [Authored] private IInitializableView _card = null!;
    [Authored] private DialogInputGate _inputGate = null!;

    protected override void OnWake()
    {
        base.OnWake();
        // Hides the card until the first introduction.
        _card.Init(ViewState.Invisible);
    }

    protected override async Task PlayAsync(CharacterFactAction action, CancellationToken cancellation)
    {
        // Checked before anything is changed, so a skipped card leaves nothing to put back.
        if (_inputGate.IsHurried)
            return;
        _balloon.Hide();
        _dialogCharactersController.SetPortraitActivity(action);
        _charactersDialogPositionsController.ShowCharacterCard(action.CharacterId);
        // The card is filled before it is shown, so that it doesn't appear with old content.
        _characterFactController.SetData(action);
        _card.Show();
        // The stage stays in this arrangement until the tap; then the card goes and those on stage
        // return to their base places.
        await _inputGate.WaitForTap(cancellation);
        _card.Hide();
        _charactersDialogPositionsController.ReturnAllCharactersToBasePositions();
    }
}
