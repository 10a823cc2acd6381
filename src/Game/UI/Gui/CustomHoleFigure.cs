/*
 * Supplies a hole's contour from authored points, as a new array each time, so that callers can't
 * alter the list.
 */
namespace Orvat.Framework.Gui.Impl;

/// <summary>A hole drawn point by point.</summary>
public sealed class CustomHoleFigure : Component, IFigure2d
{
    [Authored] private bool _isFakeHole = false;
    [Authored] private List<Vector2> _points = [];

    public bool IsFakeHole => _isFakeHole;

    public Vector2[] GetContourPoints() => [.. _points];
}
