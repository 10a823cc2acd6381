using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Outer corners stand where two walls of a cell meet, inner ones where a wall ends against a patch.</summary>
public abstract partial class DynamicRendererWithOffset<T>
{
    /// <summary>How far around a corner ground is looked for, in units.</summary>
    private const float CornerCheckpointsOffset = 0.0001f;

    protected virtual void SetCellCorners(RenderedCell cell)
    {
        foreach (var side in SideUtils.Slanted)
            if (IsOuterCorner(cell, side))
                AddCorner(CreateCorner(side, cell.Face.GetPoint(side)!.Position, isOuter: true));
        foreach (var (patchSide, patch) in cell.Patches)
            foreach (var end in patchSide == Side.Right ? (Side[])[Side.TopLeft, Side.BottomLeft] : [Side.TopRight, Side.BottomRight])
                if (FindInnerCorner(cell, patch.GetPoint(end)!.Position) is { } side)
                    AddCorner(TrimInnerCorner(cell, CreateCorner(side, patch.GetPoint(end)!.Position, isOuter: false)));
    }

    /// <summary>Where a patch begins at the corner, the ground goes on into the neighbour.</summary>
    private static bool IsOuterCorner(RenderedCell cell, Side side)
    {
        var (level, upright) = (SideUtils.Horizontal(side), SideUtils.Vertical(side));
        if (!cell.Walls.Contains(level) || !cell.Walls.Contains(upright))
            return false;
        var inner = SideUtils.ToSide(SideUtils.ToInt2(side) with { x = -SideUtils.ToInt2(side).x });
        return !cell.Patches.TryGetValue(level, out var patch)
            || Vector3.Distance(patch.GetPoint(inner)!.Position, cell.Face.GetPoint(side)!.Position) > DELTA;
    }

    /// <summary>The one side of the point on which there is no ground; none where more or fewer are empty.</summary>
    private static Side? FindInnerCorner(RenderedCell cell, Vector3 point)
    {
        Side? empty = null;
        foreach (var side in SideUtils.Slanted)
        {
            var direction = SideUtils.ToInt2(side);
            var check = point + new Vector3(direction.x, direction.y, 0) * CornerCheckpointsOffset;
            if (IsOn(cell.Face, check) || cell.Patches.Values.Any(patch => IsOn(patch, check)))
                continue;
            if (empty is not null)
                return null;
            empty = side;
        }
        return empty;
    }

    protected static bool IsOn(Face face, Vector3 point) => IsPointInRect(point, face.TopLight.Position, face.BottomRight.Position);

    protected void AddCorner(RenderedCorner corner) => _corners.Add(corner);

    /// <summary>Fills the quarter to that side of the point.</summary>
    protected RenderedCorner CreateCorner(Side side, Vector3 point, bool isOuter)
    {
        var picture = GetBorderRect(side, isOuter);
        var direction = SideUtils.ToInt2(side);
        var from = new Vector2(point.X, point.Y);
        var to = from + new Vector2(direction.x, direction.y) * picture.Size * 2 * _slotSize;
        return new RenderedCorner(side, Face.Create(Vector2.Min(from, to), Vector2.Max(from, to)), picture);
    }

    /// <summary>An inner corner doesn't stick out beyond the edge of its cell.</summary>
    private static RenderedCorner TrimInnerCorner(RenderedCell cell, RenderedCorner corner)
    {
        var isUpper = corner.Side is Side.TopRight or Side.TopLeft;
        var side = isUpper ? Side.Top : Side.Bottom;
        if (!cell.Walls.Contains(side))
            return corner;
        var edge = cell.Face.GetBorder(side)![0].Position.Y;
        var (low, high) = (corner.Face.BottomLeft.Position.Y, corner.Face.TopLight.Position.Y);
        var excess = Math.Clamp(isUpper ? high - edge : edge - low, 0, high - low);
        foreach (var point in corner.Face.GetBorder(side)!)
            point.Position += new Vector3(0, isUpper ? -excess : excess, 0);
        var share = corner.Picture.Height * excess / (high - low);
        var picture = corner.Picture with { Y = corner.Picture.Y + (isUpper ? 0 : share), Height = corner.Picture.Height - share };
        return corner with { Picture = picture };
    }
}
