/*
 * Keeps a record for each character with their portrait, base place, presence on stage and running
 * movement. SetUpCharacterPosition must come first, since the other methods that take a character
 * look up that record and throw without it. A base place stays reserved while its owner is off
 * stage, where they wait in the wing of their own side. Cards move people without touching their
 * base places, which is how ReturnAllCharactersToBasePositions can undo them.
 */
using Engine.Animation;
using Engine.UI;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Lets people come onto the stage from its sides, and go there again. Each has a place of their own.</summary>
public sealed class CharactersDialogPositionsController : Component
{
    private const float SecondsToMove = 0.45f;
    private const float SecondsBetween = 0.12f;

    /// <summary>
    /// The order matters to FindPlace: with LeftSide and InnerLeftSide taken, the next on the left
    /// gets MiddleLeftSide, and the one after that RightSide. With all six taken, its First throws.
    /// </summary>
    private static readonly PortraitState[] LeftSides = [PortraitState.LeftSide, PortraitState.InnerLeftSide, PortraitState.MiddleLeftSide];
    private static readonly PortraitState[] RightSides = [PortraitState.RightSide, PortraitState.InnerRightSide, PortraitState.MiddleRightSide];

    [Authored] private RectTransform _leftInvisiblePositionPlaceholder = null!;
    [Authored] private RectTransform _rightInvisiblePositionPlaceholder = null!;
    [Authored] private Dictionary<PortraitState, RectTransform> _positionsPlaceholders = [];

    private readonly Dictionary<CharacterId, CharacterPositionData> _portraitPositionDataById = [];

    /// <summary>
    /// The record starts off stage, so the portrait is put into its wing at once, without a
    /// movement.
    /// </summary>
    public void SetUpCharacterPosition(CharacterId characterId, CharacterPortrait portrait, PortraitState place) =>
        SetBasePosition(_portraitPositionDataById[characterId] = new CharacterPositionData(portrait), place);

    /// <summary>The first on a side stand farthest out, and whoever finds no place on theirs goes to the other.</summary>
    public PortraitState FindPlace(bool isLeftSided) =>
        (isLeftSided ? LeftSides.Concat(RightSides) : RightSides.Concat(LeftSides))
        .First(place => _portraitPositionDataById.Values.All(other => other.BasePositionState != place));

    /// <summary>Where somebody stands while nothing special is going on.</summary>
    public RectTransform GetBasePlaceholder(CharacterId characterId) => _positionsPlaceholders[_portraitPositionDataById[characterId].BasePositionState];

    /// <summary>From then on they stand there. Whoever does already finds another place.</summary>
    public void MoveCharacterToPosition(CharacterId characterId, PortraitState place)
    {
        var person = _portraitPositionDataById[characterId];
        if (person.BasePositionState != place)
        {
            // Looked up before the person takes the place, or the search could find the person
            // themselves.
            var other = _portraitPositionDataById.Values.FirstOrDefault(other => other.BasePositionState == place);
            // This frees the person's old place before the other looks for a new one. If B moves
            // from InnerLeftSide to LeftSide, where A stands, A finds InnerLeftSide free and the
            // two swap. On a full stage that freed place is the one left to find.
            SetBasePosition(person, place);
            if (other is not null)
                SetBasePosition(other, FindPlace(IsLeftSided(other)));
        }
        // Brings in those who were off stage; for those already on it this does nothing, as
        // SetBasePosition has set them moving.
        ShowCharacter(characterId);
    }

    public void ShowCharacter(CharacterId characterId) => SetOnStage(_portraitPositionDataById[characterId], true);

    public void HideCharacter(CharacterId characterId) => SetOnStage(_portraitPositionDataById[characterId], false);

    public void HideAllCharacters()
    {
        foreach (var person in _portraitPositionDataById.Values)
            SetOnStage(person, false);
    }

    /// <summary>Gives somebody the middle of the stage; the others make room.</summary>
    public void ShowCharacterCard(CharacterId characterId)
    {
        // The others go to their wings but still count as on stage, so that they come back after
        // the card.
        foreach (var (id, person) in _portraitPositionDataById)
            if (id != characterId)
                Move(person, GetWing(person));
            else
                Move(person, _positionsPlaceholders[IsLeftSided(person) ? PortraitState.MiddleLeftSide : PortraitState.MiddleRightSide]);
        // Somebody introduced before their first entrance must count as present too, or they would
        // be left in the middle when the others return.
        _portraitPositionDataById[characterId].IsOnStage = true;
    }

    /// <summary>One after the other; who has left the stage stays away.</summary>
    public void ReturnAllCharactersToBasePositions()
    {
        // The index counts those on stage, so the delays run 0, 0.12, 0.24 seconds without gaps
        // for the absent.
        foreach (var (i, person) in _portraitPositionDataById.Values.Where(person => person.IsOnStage).Index())
            Move(person, _positionsPlaceholders[person.BasePositionState], i * SecondsBetween);
    }

    /// <summary>Everybody looks to the middle.</summary>
    private void SetBasePosition(CharacterPositionData person, PortraitState place)
    {
        // Read before the place changes: the portrait is mirrored when the side changes, not with
        // each move. Off stage the portrait jumps to the wing of its new side, so that its next
        // entrance comes from there.
        var wasLeftSided = IsLeftSided(person);
        person.BasePositionState = place;
        if (IsLeftSided(person) != wasLeftSided)
            person.Portrait.ReflectCharacterPortrait();
        if (person.IsOnStage)
            Move(person, _positionsPlaceholders[place]);
        else
            ((RectTransform)person.Portrait.Transform).AnchoredPosition = GetWing(person).AnchoredPosition;
    }

    private void SetOnStage(CharacterPositionData person, bool isOnStage)
    {
        // Without a change there is no movement, so showing somebody twice doesn't start their
        // entrance again.
        if (person.IsOnStage == isOnStage)
            return;
        person.IsOnStage = isOnStage;
        Move(person, isOnStage ? _positionsPlaceholders[person.BasePositionState] : GetWing(person));
    }

    private RectTransform GetWing(CharacterPositionData person) =>
        IsLeftSided(person) ? _leftInvisiblePositionPlaceholder : _rightInvisiblePositionPlaceholder;

    /// <summary>
    /// Any place outside LeftSides counts as right.
    /// </summary>
    private static bool IsLeftSided(CharacterPositionData person) => LeftSides.Contains(person.BasePositionState);

    private static void Move(CharacterPositionData person, RectTransform place, float delay = 0)
    {
        // An older movement would pull the same portrait elsewhere at the same time. The delay is
        // set before the new one plays.
        person.Way?.Kill();
        person.Way = ((RectTransform)person.Portrait.Transform).AnchorTo(place.AnchoredPosition, SecondsToMove).With(Ease.OutBack);
        person.Way.Delay = delay;
        person.Way.Play();
    }

    private sealed class CharacterPositionData(CharacterPortrait portrait)
    {
        public CharacterPortrait Portrait => portrait;

        /// <summary>
        /// LeftSide stands for a portrait that isn't mirrored. A first place on the right therefore
        /// turns it round once.
        /// </summary>
        public PortraitState BasePositionState { get; set; } = PortraitState.LeftSide;

        public bool IsOnStage { get; set; }

        public Tween? Way { get; set; }
    }
}
