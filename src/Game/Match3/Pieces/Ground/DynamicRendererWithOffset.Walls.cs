using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Walls stand where no neighbour covers a side. One that hangs halfway beside a cell leaves it a shorter wall, and a patch.</summary>
public abstract partial class DynamicRendererWithOffset<T>
{
    /// <summary>How far outside a side neighbours are looked for, in units.</summary>
    private const float ProbeDistance = 0.02f;

    /// <summary>Less than what counts as equal.</summary>
    private const float EndInset = DELTA * 2 / 3;

    private void SetCellWalls(RenderedCell cell)
    {
        SetSideWalls(cell, Side.Left);
        SetSideWalls(cell, Side.Right);
        if (cell.Walls.Contains(Side.Top))
            CreateLevelWall(cell, Side.Top, Side.TopLeft, Side.TopRight);
        if (cell.Walls.Contains(Side.Bottom))
            CreateLevelWall(cell, Side.Bottom, Side.BottomLeft, Side.BottomRight);
    }

    private void SetSideWalls(RenderedCell cell, Side side)
    {
        var neighbours = new List<RenderedCell>(3);
        for (var turn = -1; turn <= 1; turn++)
            if (cell.Near.TryGetValue(SideUtils.Rotate(side, turn), out var near))
                neighbours.Add(near);
        var (upper, lower) = GetEnds(cell.Face, side);
        var probe = upper.X + SideUtils.ToInt2(side).x * ProbeDistance;
        var (top, bottom) = (upper.Y - EndInset, lower.Y + EndInset);
        var isCut = false;
        for (var isChanged = true; isChanged;)
        {
            isChanged = false;
            foreach (var near in neighbours)
            {
                var isBeside = MathF.Abs(probe - near.Position.X) < HalfSlot;
                if (isBeside && IsBetween(top, near))
                    (top, isChanged) = (near.Face.BottomRight.Position.Y - EndInset, true);
                if (isBeside && IsBetween(bottom, near))
                    (bottom, isChanged) = (near.Face.TopLight.Position.Y + EndInset, true);
                if (top < bottom || ApproximatelyEqual(top, bottom))
                    return;
            }
            isCut |= isChanged;
        }
        cell.Walls.Add(side);
        if (!HasPatches)
        {
            AddVerticalWall(side, upper.X, top, bottom);
            PullInwards(cell.Face, side);
            return;
        }
        var inside = isCut ? [] : neighbours.FindAll(near => IsInside(near, top, bottom));
        foreach (var near in inside)
            CreateTwoVerticalWalls(cell, side, upper.X, top, bottom, near);
        if (inside.Count == 0)
            CreateVerticalWall(cell, side, upper.X, top, bottom);
    }

    private static bool IsBetween(float height, RenderedCell near) => near.Face.BottomRight.Position.Y < height && height < near.Face.TopLight.Position.Y;

    private static bool IsInside(RenderedCell near, float top, float bottom) =>
        near.Face.TopLight.Position.Y <= top + DELTA && near.Face.BottomRight.Position.Y >= bottom - DELTA;

    /// <summary>The upper and the lower end of a left or right side.</summary>
    private static (Vector3 Upper, Vector3 Lower) GetEnds(Face face, Side side) => side == Side.Left
        ? (face.TopLight.Position, face.BottomLeft.Position)
        : (face.TopRight.Position, face.BottomRight.Position);

    private void CreateVerticalWall(RenderedCell cell, Side side, float x, float top, float bottom)
    {
        AddVerticalWall(side, x, top, bottom);
        var (upper, lower) = GetEnds(cell.Face, side);
        PullInwards(cell.Face, side);
        var (patchTop, patchBottom) = (IsOnWall(upper.Y) ? bottom : upper.Y, IsOnWall(lower.Y) ? top : lower.Y);
        if (patchTop > patchBottom + DELTA)
            cell.Patches[side] = CreatePatch(side, x, patchTop, patchBottom);

        bool IsOnWall(float height) => bottom < height && height < top || ApproximatelyEqual(height, bottom) || ApproximatelyEqual(height, top);
    }

    /// <summary>Around a neighbour that touches the middle of the side.</summary>
    private void CreateTwoVerticalWalls(RenderedCell cell, Side side, float x, float top, float bottom, RenderedCell near)
    {
        var (upper, lower) = GetEnds(near.Face, SideUtils.Mirror(side));
        AddVerticalWall(side, x, top, upper.Y);
        AddVerticalWall(side, x, lower.Y, bottom);
        PullInwards(cell.Face, side);
        cell.Patches[side] = CreatePatch(side, upper.X, upper.Y, lower.Y);
    }

    private void AddVerticalWall(Side side, float x, float top, float bottom)
    {
        var offset = BorderOffsetDict[side];
        _walls.Add(new RenderedWall(side, new Vector3(x, top, 0) + offset, new Vector3(x, bottom, 0) + offset));
    }

    /// <summary>From the slot's edge to the wall.</summary>
    private Face CreatePatch(Side side, float x, float top, float bottom)
    {
        var inner = x + BorderOffsetDict[side].X;
        return Face.Create(new Vector2(MathF.Min(x, inner), bottom), new Vector2(MathF.Max(x, inner), top));
    }

    /// <summary>A patch that reaches the edge lengthens the wall.</summary>
    private void CreateLevelWall(RenderedCell cell, Side side, Side leftCorner, Side rightCorner)
    {
        _walls.Add(new RenderedWall(side, FindEnd(Side.Left, leftCorner), FindEnd(Side.Right, rightCorner)));

        Vector3 FindEnd(Side end, Side corner)
        {
            var point = cell.Face.GetPoint(corner)!.Position;
            return cell.Patches.TryGetValue(end, out var patch) && ApproximatelyEqual(patch.GetPoint(corner)!.Position.Y, point.Y)
                ? point - BorderOffsetDict[end]
                : point;
        }
    }

    /// <summary>On the outer side of the wall's line.</summary>
    private Face CreateWallFace(RenderedWall wall)
    {
        var (begin, end) = (new Vector2(wall.BeginPoint.X, wall.BeginPoint.Y), new Vector2(wall.EndPoint.X, wall.EndPoint.Y));
        var outwards = wall.Side switch
        {
            Side.Right => new Vector2(SizeRight, 0),
            Side.Left => new Vector2(-SizeLeft, 0),
            Side.Top => new Vector2(0, SizeTop),
            _ => new Vector2(0, -SizeBottom),
        } * _slotSize;
        var (min, max) = (Vector2.Min(begin, end), Vector2.Max(begin, end));
        return Face.Create(min + Vector2.Min(outwards, Vector2.Zero), max + Vector2.Max(outwards, Vector2.Zero));
    }
}
