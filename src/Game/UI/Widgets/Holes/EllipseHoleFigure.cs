namespace Orvat.HollinOfUsko.Gui.Impl;

public sealed class EllipseHoleFigure : BaseHoleFigure
{
    /// <summary>In degrees.</summary>
    [Authored] private float _theta = 0;
    [Authored] private int _points = 50;

    protected override Vector2[] CreateContour(Vector2 center, float height, float width) =>
        HoleContours.CreateEllipse(center.X, center.Y, height, width, _theta, _points);
}
