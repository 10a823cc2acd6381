using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Prepared;
using NetTopologySuite.Geometries.Utilities;
using NetTopologySuite.Operation.Buffer;
using NetTopologySuite.Operation.Distance;
using NetTopologySuite.Operation.Union;

namespace Engine.Navigation;

/// <summary>Leads over one state of the ground. A shortest way bends only at its corners, so it goes from corner to corner in sight.</summary>
internal sealed class WayFinder
{
    /// <summary>A way along an edge must not fail by rounding.</summary>
    private const double Tolerance = 0.005;

    private readonly Geometry _ground;
    private readonly IPreparedGeometry _sight;
    private readonly Coordinate[] _corners;
    private readonly int[]?[] _neighbours;

    public WayFinder(IEnumerable<GroundPiece> pieces)
    {
        var open = Unite(pieces.Where(piece => !piece.IsObstacle));
        _ground = open.Difference(Unite(pieces.Where(piece => piece.IsObstacle)));
        _sight = PreparedGeometryFactory.Prepare(_ground.Buffer(Tolerance));
        _corners = [.. _ground.Coordinates.Distinct()];
        _neighbours = new int[_corners.Length][];
    }

    public Vector2 Nearest(Vector2 point) => ToVector(Nearest(ToCoordinate(point)));

    public bool TryFind(Vector2 from, Vector2 to, List<Vector2> way)
    {
        if (_ground.IsEmpty)
            return false;
        var (start, end) = (Nearest(ToCoordinate(from)), Nearest(ToCoordinate(to)));
        if (IsInSight(start, end))
        {
            way.Add(ToVector(end));
            return true;
        }
        // Backwards, so that the steps found come in the order in which they are walked.
        var next = new int[_corners.Length];
        var lengths = new double[_corners.Length];
        Array.Fill(lengths, double.PositiveInfinity);
        var open = new PriorityQueue<int, double>();
        for (var corner = 0; corner < _corners.Length; corner++)
            if (IsInSight(_corners[corner], end))
                Reach(corner, -1, _corners[corner].Distance(end));
        while (open.TryDequeue(out var corner, out _))
        {
            if (IsInSight(start, _corners[corner]))
            {
                for (; corner >= 0; corner = next[corner])
                    way.Add(ToVector(_corners[corner]));
                way.Add(ToVector(end));
                return true;
            }
            foreach (var neighbour in NeighboursOf(corner))
                Reach(neighbour, corner, lengths[corner] + _corners[corner].Distance(_corners[neighbour]));
        }
        return false;

        void Reach(int corner, int by, double length)
        {
            if (length >= lengths[corner])
                return;
            lengths[corner] = length;
            next[corner] = by;
            open.Enqueue(corner, length + _corners[corner].Distance(start));
        }
    }

    private int[] NeighboursOf(int corner) => _neighbours[corner] ??=
        [.. Enumerable.Range(0, _corners.Length).Where(other => other != corner && IsInSight(_corners[corner], _corners[other]))];

    private bool IsInSight(Coordinate from, Coordinate to) =>
        from.Distance(to) <= Tolerance || _sight.Covers(new LineString([from, to]));

    private Coordinate Nearest(Coordinate point) =>
        _ground.IsEmpty ? point : DistanceOp.NearestPoints(_ground, new Point(point))[0];

    private static Geometry Unite(IEnumerable<GroundPiece> pieces) =>
        UnaryUnionOp.Union([.. pieces.Where(piece => piece.Corners.Length > (piece.Width > 0 ? 1 : 2)).Select(ToPolygon)]) ?? Polygon.Empty;

    private static Geometry ToPolygon(GroundPiece piece)
    {
        Coordinate[] corners = [.. piece.Corners.Select(corner => piece.Transform.LocalToWorld(new Vector3(corner, 0))).Select(corner => new Coordinate(corner.X, corner.Y))];
        return piece.Width > 0
            ? new LineString(corners).Buffer(piece.Width / 2, new BufferParameters(1, EndCapStyle.Round, JoinStyle.Bevel, 0))
            : GeometryFixer.Fix(new Polygon(new LinearRing([.. corners, corners[0]])));
    }

    private static Coordinate ToCoordinate(Vector2 point) => new(point.X, point.Y);

    private static Vector2 ToVector(Coordinate point) => new((float)point.X, (float)point.Y);
}
