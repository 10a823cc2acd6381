namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A quad of a ground mesh; neighbours may share its points.</summary>
public sealed class Face(Point bottomLeft, Point bottomRight, Point topLight, Point topRight)
{
    public Point BottomLeft { get; set; } = bottomLeft;

    public Point BottomRight { get; set; } = bottomRight;

    /// <summary>The point at the top left.</summary>
    public Point TopLight { get; set; } = topLight;

    public Point TopRight { get; set; } = topRight;

    /// <summary>Two triangles.</summary>
    public int[] Ids => [BottomRight.Id, BottomLeft.Id, TopLight.Id, TopLight.Id, TopRight.Id, BottomRight.Id];

    public static Face Create(Vector2 min, Vector2 max) =>
        new(new Point(min.X, min.Y), new Point(max.X, min.Y), new Point(min.X, max.Y), new Point(max.X, max.Y));

    /// <summary>The two points of a straight side.</summary>
    public Point[]? GetBorder(Side side) => side switch
    {
        Side.Right => [BottomRight, TopRight],
        Side.Top => [TopRight, TopLight],
        Side.Left => [BottomLeft, TopLight],
        Side.Bottom => [BottomLeft, BottomRight],
        _ => null,
    };

    /// <summary>The point of a slanted side.</summary>
    public Point? GetPoint(Side side) => side switch
    {
        Side.TopRight => TopRight,
        Side.TopLeft => TopLight,
        Side.BottomLeft => BottomLeft,
        Side.BottomRight => BottomRight,
        _ => null,
    };
}
