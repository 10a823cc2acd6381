namespace Orvat.Framework.Gui;

public interface IGuiLayoutGroup
{
    /// <summary>Puts everything in its place at once.</summary>
    void RebuildLayout();
}

/// <summary>Brings an item of a long list into sight. Positions reach from 0 to 1 on each axis.</summary>
public interface IScrollRectEnsureVisible
{
    void PositionOnItem(RectTransform? target);

    /// <summary>Jumps to one item and scrolls on to the other; the action gets the position there.</summary>
    void MoveOnItem(RectTransform? current, RectTransform? target, Action<Vector2>? tweenFinishedAction = null, float delay = 0);

    void MoveOnItem(Vector2 currentNormalizedPosition, RectTransform? target, Action<Vector2>? tweenFinishedAction = null, float delay = 0);

    /// <summary>Whether there is any way between the two.</summary>
    bool IsMovingPossible(RectTransform current, RectTransform target);

    bool IsMovingPossible(Vector2 currentNormalizedPosition, RectTransform target);

    void UpdateNormalizedPosition(Vector2 normalizedPosition);

    /// <summary>Switches on the axes whose offset lies between -0.5 and 0.5.</summary>
    IScrollRectEnsureVisible SetScrollParams(Vector2 offset);
}
