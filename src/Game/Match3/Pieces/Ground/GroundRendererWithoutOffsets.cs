using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Draws earth without patches: where cells hang at different heights, the borders' corners are cut by the cells beside them. For borders that
/// lie outside their cells.
/// </summary>
public sealed class GroundRendererWithoutOffsets : EarthRenderer
{
    /// <summary>How far around a corner ground is looked for, in units.</summary>
    private const float CornerCheckpointsOffset = 0.0001f;

    /// <summary>
    /// By the cell's corner and the ground around it, upper left, upper right, lower right and lower left: on which side of the point a piece stands.
    /// </summary>
    private static readonly Dictionary<(Side Corner, string Ground), (Side Side, Cutting Cutting)> Pieces = new()
    {
        [(Side.TopRight, "0001")] = (Side.TopRight, Cutting.Outer),
        [(Side.TopRight, "1011")] = (Side.TopRight, Cutting.ByOwnEdge),
        [(Side.TopRight, "0101")] = (Side.TopLeft, Cutting.None),
        [(Side.TopRight, "0111")] = (Side.TopLeft, Cutting.ByNearCells),
        [(Side.TopLeft, "0010")] = (Side.TopLeft, Cutting.Outer),
        [(Side.TopLeft, "0111")] = (Side.TopLeft, Cutting.ByOwnEdge),
        [(Side.TopLeft, "1010")] = (Side.TopRight, Cutting.None),
        [(Side.TopLeft, "1011")] = (Side.TopRight, Cutting.ByNearCells),
        [(Side.BottomLeft, "0100")] = (Side.BottomLeft, Cutting.Outer),
        [(Side.BottomLeft, "1110")] = (Side.BottomLeft, Cutting.ByOwnEdge),
        [(Side.BottomLeft, "0101")] = (Side.BottomRight, Cutting.None),
        [(Side.BottomLeft, "1101")] = (Side.BottomRight, Cutting.ByNearCells),
        [(Side.BottomRight, "1000")] = (Side.BottomRight, Cutting.Outer),
        [(Side.BottomRight, "1101")] = (Side.BottomRight, Cutting.ByOwnEdge),
        [(Side.BottomRight, "1010")] = (Side.BottomLeft, Cutting.None),
        [(Side.BottomRight, "1110")] = (Side.BottomLeft, Cutting.ByNearCells),
    };

    private static readonly Side[] Quarters = [Side.TopLeft, Side.TopRight, Side.BottomRight, Side.BottomLeft];

    private enum Cutting
    {
        /// <summary>An outer corner, which nothing cuts.</summary>
        Outer,

        None,
        ByOwnEdge,
        ByNearCells,
    }

    protected override bool HasPatches => false;

    protected override void SetCellCorners(RenderedCell cell)
    {
        foreach (var corner in SideUtils.Slanted)
        {
            var point = cell.Face.GetPoint(corner)!.Position;
            if (!Pieces.TryGetValue((corner, DescribeGround(cell, corner, point)), out var piece))
                continue;
            var face = CreateCorner(piece.Side, point, piece.Cutting == Cutting.Outer);
            AddCorner(piece.Cutting switch
            {
                Cutting.ByOwnEdge => CutByOwnEdge(cell, face),
                Cutting.ByNearCells => CutByNearCells(cell, corner, face),
                _ => face,
            });
        }
    }

    private string DescribeGround(RenderedCell cell, Side corner, Vector3 point)
    {
        var direction = SideUtils.ToInt2(corner);
        var last = cell.Coord + new Int2(Math.Max(direction.x, 0), Math.Max(direction.y, 0));
        return string.Concat(Quarters.Select(side => HasGroundAt(last, point + SideUtils.ToInt2(side).ToVector2().To3D() * CornerCheckpointsOffset) ? '1' : '0'));
    }

    /// <summary>Looks at the cells to the left of the last column, one row around it.</summary>
    private bool HasGroundAt(Int2 last, Vector3 point)
    {
        for (var x = -1; x <= 0; x++)
            for (var y = -1; y <= 1; y++)
                if (TryGetCell(last + new Int2(x, y), out var near) && !near.IsFallingDiagonally && IsOn(near.Face, point))
                    return true;
        return false;
    }

    private RenderedCorner CutByOwnEdge(RenderedCell cell, RenderedCorner corner)
    {
        var isUpper = corner.Side is Side.TopRight or Side.TopLeft;
        if (!cell.Walls.Contains(isUpper ? Side.Top : Side.Bottom))
            return corner;
        return isUpper
            ? Cut(corner, isFromBelow: false, corner.Face.TopLight.Position.Y - cell.Face.TopLight.Position.Y)
            : Cut(corner, isFromBelow: true, cell.Face.BottomLeft.Position.Y - corner.Face.BottomLeft.Position.Y);
    }

    private RenderedCorner CutByNearCells(RenderedCell cell, Side cellCorner, RenderedCorner corner)
    {
        var isFromBelow = cellCorner is Side.BottomLeft or Side.BottomRight;
        var direction = SideUtils.ToInt2(cellCorner);
        var limit = isFromBelow ? cell.Face.BottomLeft.Position.Y : cell.Face.TopLight.Position.Y;
        for (var y = -1; y <= 1; y++)
            if (TryGetCell(cell.Coord + new Int2(direction.x, Math.Max(direction.y, 0) + y), out var near) && !near.IsFallingDiagonally)
                limit = isFromBelow ? MathF.Min(limit, near.Face.BottomLeft.Position.Y) : MathF.Max(limit, near.Face.TopLight.Position.Y);
        return Cut(corner, isFromBelow, isFromBelow ? limit - corner.Face.BottomLeft.Position.Y : corner.Face.TopLight.Position.Y - limit);
    }

    /// <summary>Takes away what can't be seen of the border, and then slides the picture aside.</summary>
    private RenderedCorner Cut(RenderedCorner corner, bool isFromBelow, float height)
    {
        if (height <= 0)
            return corner;
        var most = (isFromBelow ? SizeBottom - VisualBottomBorderHeight : SizeTop - VisualTopBorderHeight) * _slotSize;
        var cut = MathF.Max(0, MathF.Min(most, height));
        foreach (var point in corner.Face.GetBorder(isFromBelow ? Side.Bottom : Side.Top)!)
            point.Position += new Vector3(0, isFromBelow ? cut : -cut, 0);
        var inPicture = cut / _slotSize / 2;
        var aside = MathF.Max(0, height - most) / _slotSize / 2 * (SideUtils.Horizontal(corner.Side) == Side.Left ? -1 : 1);
        var picture = corner.Picture;
        return corner with
        {
            Picture = new Rect(picture.X + aside, picture.Y + (isFromBelow ? inPicture : 0), picture.Width, picture.Height - inPicture),
        };
    }
}
