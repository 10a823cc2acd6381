/*
 * Builds the walkable area once from the ground's shapes, then answers nearest-point and
 * shortest-way queries on it. The constructor joins areas and paths, cuts out the obstacles and
 * derives the outlines that block sight and the corners where a way may bend. TryFind tries the
 * straight line first, then searches from corner to corner, working out who sees whom only as it
 * gets there. The shapes are not read again, so Ground drops the instance whenever a piece comes
 * or goes.
 */
using NetTopologySuite.Algorithm;
using NetTopologySuite.Geometries;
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

    /// <summary>What no look goes through. Whoever stands on the ground stands inside.</summary>
    private readonly List<(Coordinate From, Coordinate To)> _edges = [];

    private readonly Coordinate[] _corners;
    private readonly int[]?[] _neighbours;

    public WayFinder(IReadOnlyList<GroundShape> shapes)
    {
        var open = Unite(shapes.Where(shape => !shape.IsObstacle));
        // Obstacles are cut out last, so they win over all ground they overlap, whatever the order
        // of the shapes.
        _ground = open.Difference(Unite(shapes.Where(shape => shape.IsObstacle)));
        // These outlines are grown by the tolerance but the corners below are not, so a line along
        // the ground's own edge crosses nothing.
        foreach (var ring in RingsOf(_ground.Buffer(Tolerance, new BufferParameters(1, EndCapStyle.Flat, JoinStyle.Mitre, 5))))
            for (var i = 1; i < ring.Length; i++)
                _edges.Add((ring[i - 1], ring[i]));
        // Normalizing turns shells clockwise and holes counterclockwise, which puts the ground on
        // the right as FindBends needs.
        _corners = [.. RingsOf(_ground.Normalized()).SelectMany(FindBends).Distinct()];
        _neighbours = new int[_corners.Length][];
    }

    public Vector2 Nearest(Vector2 point) => ToVector(Nearest(ToCoordinate(point)));

    /// <summary>
    /// Appends without clearing, which Walker.GoOnTo relies on to extend a way, and leaves out the
    /// start.
    /// </summary>
    public bool TryFind(Vector2 from, Vector2 to, List<Vector2> way)
    {
        // Without ground there are no edges, so any two points would seem to be in sight.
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
        // The first corner taken that sees the start ends the search: its priority is then the
        // exact total, and no other entry promises less.
        while (open.TryDequeue(out var corner, out _))
        {
            if (IsInSight(start, _corners[corner]))
            {
                // Each next leads one corner closer to the end; -1 marks a corner that sees the
                // end itself.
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
            // A corner reached again by a shorter way is queued twice; the later, stale entry
            // changes nothing, as Reach refuses equal lengths.
            open.Enqueue(corner, length + _corners[corner].Distance(start));
        }
    }

    private int[] NeighboursOf(int corner) => _neighbours[corner] ??=
        [.. Enumerable.Range(0, _corners.Length).Where(other => other != corner && IsInSight(_corners[corner], _corners[other]))];

    private bool IsInSight(Coordinate from, Coordinate to)
    {
        // Two lines cross when each parts the other's ends: (-1,1) to (1,1) is blocked by an edge
        // from (0,0) to (0,2).
        foreach (var (start, end) in _edges)
            if (IsLeft(start, end, from) != IsLeft(start, end, to) && IsLeft(from, to, start) != IsLeft(from, to, end))
                return false;
        return true;
    }

    private static bool IsLeft(Coordinate from, Coordinate to, Coordinate point) =>
        (to.X - from.X) * (point.Y - from.Y) >= (to.Y - from.Y) * (point.X - from.X);

    /// <summary>The corners that stick out into the ground, which lies to the right of each ring. Nobody needs to turn at the others.</summary>
    private static IEnumerable<Coordinate> FindBends(Coordinate[] ring) =>
        Enumerable.Range(0, ring.Length - 1)
            .Where(i => Orientation.Index(ring[i == 0 ? ring.Length - 2 : i - 1], ring[i], ring[i + 1]) == OrientationIndex.CounterClockwise)
            .Select(i => ring[i]);

    private static IEnumerable<Coordinate[]> RingsOf(Geometry area) =>
        PolygonExtracter.GetPolygons(area).Cast<Polygon>().Where(polygon => !polygon.IsEmpty)
            .SelectMany(polygon => polygon.Holes.Prepend(polygon.Shell)).Select(ring => ring.Coordinates);

    private Coordinate Nearest(Coordinate point) =>
        _ground.IsEmpty ? point : DistanceOp.NearestPoints(_ground, new Point(point))[0];

    /// <summary>
    /// A path needs two corners and an area three; shapes with fewer are dropped. The union of
    /// nothing is null, hence the empty polygon.
    /// </summary>
    private static Geometry Unite(IEnumerable<GroundShape> shapes) =>
        UnaryUnionOp.Union([.. shapes.Where(shape => shape.Corners.Length > (shape.Width > 0 ? 1 : 2)).Select(ToPolygon)]) ?? Polygon.Empty;

    private static Geometry ToPolygon(GroundShape shape)
    {
        Coordinate[] corners = [.. shape.Corners.Select(ToCoordinate)];
        // Half the width goes to each side of the line; an area's ring must be closed by repeating
        // its first corner.
        return shape.Width > 0
            ? new LineString(corners).Buffer(shape.Width / 2, new BufferParameters(1, EndCapStyle.Round, JoinStyle.Bevel, 0))
            : GeometryFixer.Fix(new Polygon(new LinearRing([.. corners, corners[0]])));
    }

    private static Coordinate ToCoordinate(Vector2 point) => new(point.X, point.Y);

    private static Vector2 ToVector(Coordinate point) => new((float)point.X, (float)point.Y);
}
