/*
 * Joins four points to a quad for a mesh. Ids reads the points anew and lists two triangles that
 * share the diagonal from BottomRight to TopLight and run the same way round, so replacing a point
 * changes the next result.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A quad of a ground mesh; neighbours may share its points.</summary>
public sealed class Face(Point bottomLeft, Point bottomRight, Point topLight, Point topRight)
{
    public Point BottomLeft { get; set; } = bottomLeft;

    public Point BottomRight { get; set; } = bottomRight;

    public Point TopLight { get; set; } = topLight;

    public Point TopRight { get; set; } = topRight;

    /// <summary>Two triangles.</summary>
    public int[] Ids => [BottomRight.Id, BottomLeft.Id, TopLight.Id, TopLight.Id, TopRight.Id, BottomRight.Id];

    public Point[]? GetBorder(Side side) => throw new NotImplementedException();

    public Point? GetPoint(Side side) => throw new NotImplementedException();
}
