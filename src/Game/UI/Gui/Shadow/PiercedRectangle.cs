using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Utilities;
using NetTopologySuite.Operation.Union;
using NetTopologySuite.Triangulate.Polygon;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Cuts a rectangle with holes into triangles. Holes may overlap, cross themselves and reach over the edge.</summary>
internal static class PiercedRectangle
{
    public static IEnumerable<Vector2[]> Triangulate(Engine.Rect area, IEnumerable<Vector2[]> holes)
    {
        var rest = ToPolygon([area.Min, new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y)]);
        var holesTogether = UnaryUnionOp.Union([.. holes.Where(hole => hole.Length >= 3).Select(ToPolygon)]);
        if (holesTogether is not null)
            rest = rest.Difference(holesTogether);
        if (rest.IsEmpty)
            yield break;
        foreach (var triangle in ((GeometryCollection)PolygonTriangulator.Triangulate(rest)).Geometries)
            yield return [.. triangle.Coordinates[..3].Select(corner => new Vector2((float)corner.X, (float)corner.Y))];
    }

    private static Geometry ToPolygon(Vector2[] contour)
    {
        var ring = contour.Append(contour[0]).Select(point => new Coordinate(point.X, point.Y)).ToArray();
        return GeometryFixer.Fix(new Polygon(new LinearRing(ring)));
    }
}
