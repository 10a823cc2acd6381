using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Finds the lines between some cells and the rest of the field.</summary>
internal static class CellEdges
{
    /// <summary>By each side of a cell, counter-clockwise: the neighbour behind it, and the corner at which it begins.</summary>
    private static readonly (Int2 Neighbour, Corner Start)[] Sides =
    [
        (new(0, -1), Corner.BottomLeft),
        (new(1, 0), Corner.BottomRight),
        (new(0, 1), Corner.TopRight),
        (new(-1, 0), Corner.TopLeft),
    ];

    /// <summary>A closed line around each group of cells and each gap in it. Cells that touch only by a corner are groups of their own.</summary>
    public static List<List<CellPoint>> Find(IReadOnlyCollection<Int2> cells)
    {
        var edges = new List<List<CellPoint>>();
        var left = cells.SelectMany(cell => Enumerable.Range(0, Sides.Length).Select(side => (cell, side)))
            .Where(edge => !cells.Contains(edge.cell + Sides[edge.side].Neighbour)).ToHashSet();
        while (left.Count > 0)
        {
            var points = new List<CellPoint>();
            var next = left.First();
            while (left.Remove(next))
            {
                points.Add(new CellPoint { CellMatrixPosition = (Vector2)next.cell, Corner = Sides[next.side].Start });
                next = FindNext(next.cell, next.side);
            }
            edges.Add(points);
        }
        return edges;

        // Around the own corner, straight on along the neighbour, or back along the one before that.
        (Int2 Cell, int Side) FindNext(Int2 cell, int side)
        {
            var turn = (side + 1) % Sides.Length;
            var ahead = cell + Sides[turn].Neighbour;
            if (!cells.Contains(ahead))
                return (cell, turn);
            var beyond = ahead + Sides[side].Neighbour;
            return cells.Contains(beyond) ? (beyond, (side + 3) % Sides.Length) : (ahead, side);
        }
    }
}
