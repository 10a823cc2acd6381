namespace Orvat.HollinOfUsko.Gui.Impl;

public sealed class RectangleHoleFigure : BaseHoleFigure
{
    [Authored]
    public bool RoudCorners { get; set; }

    [Authored]
    public float Radius { get; set; }

    /// <summary>For all four corners together.</summary>
    [Authored]
    public int Points { get; set; }

    protected override Vector2[] CreateContour(Vector2 center, float height, float width) => RoudCorners
        ? HoleContours.CreateRectangleRoundedCorners(center.X, center.Y, height, width, Radius, Points)
        : HoleContours.CreateRectangle(center.X, center.Y, height, width);
}
