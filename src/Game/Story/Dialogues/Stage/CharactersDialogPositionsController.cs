using Engine.Animation;
using Engine.UI;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Lets people come onto the stage from its sides, and go there again. Each has a place of their own.</summary>
public sealed class CharactersDialogPositionsController : Component
{
    private const float SecondsToMove = 0.45f;
    private const float SecondsBetween = 0.12f;

    private static readonly PortraitState[] LeftSides = [PortraitState.LeftSide, PortraitState.InnerLeftSide, PortraitState.MiddleLeftSide];
    private static readonly PortraitState[] RightSides = [PortraitState.RightSide, PortraitState.InnerRightSide, PortraitState.MiddleRightSide];

    [Authored] private RectTransform _leftInvisiblePositionPlaceholder = null!;
    [Authored] private RectTransform _rightInvisiblePositionPlaceholder = null!;
    [Authored] private Dictionary<PortraitState, RectTransform> _positionsPlaceholders = [];

    private readonly Dictionary<CharacterId, CharacterPositionData> _portraitPositionDataById = [];

    /// <summary>The first on a side stand farthest out, and whoever finds no place on theirs goes to the other.</summary>
    public void SetUpCharacterPosition(CharacterId characterId, RectTransform portrait, bool isLeftSided)
    {
        var sides = isLeftSided ? LeftSides.Concat(RightSides) : RightSides.Concat(LeftSides);
        var place = sides.First(side => _portraitPositionDataById.Values.All(other => other.BasePositionState != side));
        var person = _portraitPositionDataById[characterId] = new CharacterPositionData(portrait, place);
        portrait.AnchoredPosition = GetWing(person).AnchoredPosition;
    }

    /// <summary>Where somebody stands while nothing special is going on.</summary>
    public RectTransform GetBasePlaceholder(CharacterId characterId) => _positionsPlaceholders[_portraitPositionDataById[characterId].BasePositionState];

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
        foreach (var (id, person) in _portraitPositionDataById)
            if (id != characterId)
                Move(person, GetWing(person));
            else
                Move(person, _positionsPlaceholders[LeftSides.Contains(person.BasePositionState) ? PortraitState.MiddleLeftSide : PortraitState.MiddleRightSide]);
        _portraitPositionDataById[characterId].IsOnStage = true;
    }

    /// <summary>One after the other; who has left the stage stays away.</summary>
    public void ReturnAllCharactersToBasePositions()
    {
        foreach (var (i, person) in _portraitPositionDataById.Values.Where(person => person.IsOnStage).Index())
            Move(person, _positionsPlaceholders[person.BasePositionState], i * SecondsBetween);
    }

    private void SetOnStage(CharacterPositionData person, bool isOnStage)
    {
        if (person.IsOnStage == isOnStage)
            return;
        person.IsOnStage = isOnStage;
        Move(person, isOnStage ? _positionsPlaceholders[person.BasePositionState] : GetWing(person));
    }

    private RectTransform GetWing(CharacterPositionData person) =>
        LeftSides.Contains(person.BasePositionState) ? _leftInvisiblePositionPlaceholder : _rightInvisiblePositionPlaceholder;

    private static void Move(CharacterPositionData person, RectTransform place, float delay = 0)
    {
        person.Way?.Kill();
        person.Way = person.Portrait.AnchorTo(place.AnchoredPosition, SecondsToMove).With(Ease.OutBack);
        person.Way.Delay = delay;
        person.Way.Play();
    }

    private sealed class CharacterPositionData(RectTransform portrait, PortraitState basePositionState)
    {
        public RectTransform Portrait => portrait;

        public PortraitState BasePositionState => basePositionState;

        public bool IsOnStage { get; set; }

        public Tween? Way { get; set; }
    }
}
