using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>One place on the way, with room for a few, and what lies around it.</summary>
public sealed class LavaIsland : Component
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private List<Transform> _playersPositions = [];

    /// <summary>Where those come up who fall in here; in a circle.</summary>
    [Authored] private List<Transform> _deathPositions = [];
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private string _islandHintKey = "";

    /// <summary>With a place for how many are still in.</summary>
    [Authored] private string _avatarHintKey = "";

    private int _currentFreePositionIndex;
    private int _currentFreeDeathPositionIndex;

    /// <summary>None while nobody stands here.</summary>
    public void UpdateBubbleHint(int playersCount) =>
        _bubbleHint.HintText = playersCount > 0 ? _localization.Format(_avatarHintKey, playersCount) : _localization.GetText(_islandHintKey);

    public void PlacePlayerOnPosition(LavaPlayer figure, int index)
    {
        figure.SceneObject.SetParent(_playersPositions[index].SceneObject);
        (figure.Transform.LocalPosition, figure.Transform.LocalRotation, figure.Transform.LocalScale) = (Vector3.Zero, Vector3.Zero, Vector3.One);
    }

    public void PlacePlayerOnFreePosition(LavaPlayer figure) => PlacePlayerOnPosition(figure, ReserveNextFreePosition().Index);

    /// <summary>The last place has room for whoever is too many.</summary>
    public (int Index, Transform Place) ReserveNextFreePosition()
    {
        var index = Math.Min(_currentFreePositionIndex++, _playersPositions.Count - 1);
        return (index, _playersPositions[index]);
    }

    public Transform ReserveNextFreeDeadPosition() => _deathPositions[_currentFreeDeathPositionIndex++ % _deathPositions.Count];
}
