using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Utilities;
using NetTopologySuite.Operation.Union;
using NetTopologySuite.Triangulate.Polygon;

namespace Engine;

/// <summary>Cuts a shape with holes into triangles. Outlines may overlap, cross themselves and reach over each other's edge.</summary>
public static class PiercedShape
{
    /// <summary>Brings up what joins and cuts areas: the first takes as long as many after it. Call this on a thread that has time.</summary>
    public static void Prepare()
    {
        Vector2[] outline = [new(0, 0), new(4, 0), new(4, 4), new(0, 4)];
        Vector2[] hole = [new(1, 1), new(2, 1), new(2, 2), new(1, 2)];
        _ = Triangulate([outline, hole], [hole]).Count();
    }

    public static IEnumerable<Vector2[]> Triangulate(IEnumerable<Vector2[]> outlines, IEnumerable<Vector2[]> holes)
    {
        var rest = Unite(outlines);
        if (rest is not null && Unite(holes) is { } holesTogether)
            rest = rest.Difference(holesTogether);
        if (rest is null or { IsEmpty: true })
            yield break;
        foreach (var triangle in ((GeometryCollection)PolygonTriangulator.Triangulate(rest)).Geometries)
            yield return [.. triangle.Coordinates[..3].Select(corner => new Vector2((float)corner.X, (float)corner.Y))];
    }

    /// <summary>None where nothing has an area.</summary>
    private static Geometry? Unite(IEnumerable<Vector2[]> outlines) => UnaryUnionOp.Union([.. outlines.Where(outline => outline.Length >= 3).Select(ToPolygon)]);

    private static Geometry ToPolygon(Vector2[] contour)
    {
        var ring = contour.Append(contour[0]).Select(point => new Coordinate(point.X, point.Y)).ToArray();
        return GeometryFixer.Fix(new Polygon(new LinearRing(ring)));
    }
}
