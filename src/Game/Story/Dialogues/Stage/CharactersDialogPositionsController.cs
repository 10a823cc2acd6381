using Engine.Animation;
using Engine.UI;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Lets people come onto the stage from its sides, each to a place of their own.</summary>
public sealed class CharactersDialogPositionsController : Component
{
    private const float SecondsToCome = 0.45f;
    private const float SecondsBetween = 0.12f;

    private static readonly PortraitState[] LeftSides = [PortraitState.LeftSide, PortraitState.InnerLeftSide, PortraitState.MiddleLeftSide];
    private static readonly PortraitState[] RightSides = [PortraitState.RightSide, PortraitState.InnerRightSide, PortraitState.MiddleRightSide];

    [Authored] private RectTransform _leftInvisiblePositionPlaceholder = null!;
    [Authored] private RectTransform _rightInvisiblePositionPlaceholder = null!;
    [Authored] private Dictionary<PortraitState, RectTransform> _positionsPlaceholders = [];

    private readonly Dictionary<CharacterId, PortraitState> _portraitPositionsById = [];

    public PortraitState GetCurrentPortraitState(CharacterId characterId) => _portraitPositionsById.GetValueOrDefault(characterId);

    public RectTransform GetPlaceholder(PortraitState state) => _positionsPlaceholders[state];

    /// <summary>The first on a side stand farthest out, and whoever finds no place on theirs goes to the other.</summary>
    public void SetUpCharacterPosition(CharacterId characterId, RectTransform portrait, bool isLeftSided)
    {
        var sides = isLeftSided ? LeftSides.Concat(RightSides) : RightSides.Concat(LeftSides);
        var state = sides.First(side => !_portraitPositionsById.ContainsValue(side));
        var wing = LeftSides.Contains(state) ? _leftInvisiblePositionPlaceholder : _rightInvisiblePositionPlaceholder;
        portrait.AnchoredPosition = wing.AnchoredPosition;
        var way = portrait.AnchorTo(GetPlaceholder(state).AnchoredPosition, SecondsToCome);
        way.Delay = SecondsBetween * _portraitPositionsById.Count;
        way.Ease = Ease.OutBack;
        way.Play();
        _portraitPositionsById[characterId] = state;
    }
}
