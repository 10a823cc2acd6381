/*
 * Turns a set of slots into one mesh. Build stores the slots first, because CreateCells looks up
 * neighbours there, then finds the borders, moves the outline, lays out the border pieces and
 * writes everything in FillMesh. The steps share Point objects: a border refers to its cell's own
 * corner, so a move reaches quad and border alike, and a step that replaces points has to run
 * before FindBorders. OnWake must come before Build, since it creates the mesh and fills the
 * tables of offsets and sizes.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// Draws the ground as one mesh: a quad for each slot, and around them the pieces of the border. The material's shader finds the place
/// in slots in the texture coordinates, and a border's place in the picture in the extra values, which are below 0 for the slots.
/// </summary>
public class SlotRenderer : BaseShaderSlotRenderer
{
    /// <summary>
    /// Marks a vertex of the slots themselves. ToTexture compares with it and passes it on
    /// unchanged, so the shader still sees the negative value.
    /// </summary>
    private static readonly Vector2 NoBorder = new(-1, 0);

    private readonly HashSet<Int2> _slots = [];
    private readonly Dictionary<Int2, Cell> _cells = [];
    private readonly List<Border> _borders = [];
    private readonly List<(Face Face, Rect Picture)> _pieces = [];
    private Mesh _mesh = null!;

    /// <summary>
    /// Chooses how cells that touch only at a corner are treated: rounded together without offsets,
    /// split apart with them.
    /// </summary>
    private bool HasNoOffsets => BorderOffsetDict.Values.All(offset => offset == Vector3.Zero);

    public override void BuildByMap(Dictionary<Int2, Vector3> map)
    {
    }

    public override void Rebuild() => Build([.. _slots]);

    public override void Build(List<Int2> slots)
    {
        if (slots.Count == _slots.Count && slots.TrueForAll(_slots.Contains))
            return;
        _slots.Clear();
        _slots.UnionWith(slots);
        Clear();
        CreateCells(slots);
        if (!HasNoOffsets)
            SplitTouchingCorners();
        FindBorders();
        if (HasNoOffsets)
            RoundTouchingCorners();
        PullOutlineInwards();
        CreateCorners();
        CreateEdges();
        FillMesh();
    }

    public override void Clear()
    {
        _mesh.Clear();
        _cells.Clear();
        _borders.Clear();
        _pieces.Clear();
    }

    protected override void OnWake()
    {
        base.OnWake();
        // The slot size comes first, because both dictionaries below are scaled by it.
        _slotSize = Match3SceneSubmodule.M3Settings.SlotSize;
        _mesh = CreateMesh();
        InitMeshFilter(_mesh);
        InitMeshRenderer();
        InitBorderOffsetsDict();
        InitBorderSizesDict();
    }

    /// <summary>Neighbours share their corners.</summary>
    private void CreateCells(List<Int2> slots)
    {
        // One point for each grid corner, so slots (0, 0) and (1, 0) both refer to the point at
        // (1, 0), and moving it moves both quads without a gap.
        var points = new Dictionary<Int2, Point>();
        foreach (var slot in slots)
            _cells[slot] = new Cell(
                slot,
                new Face(PointAt(slot), PointAt(slot + Int2.Right), PointAt(slot + Int2.Up), PointAt(slot + Int2.One)),
                [.. SideUtils.All.Where(side => _slots.Contains(slot + SideUtils.ToInt2(side)))]);

        Point PointAt(Int2 corner)
        {
            if (!points.TryGetValue(corner, out var point))
                points.Add(corner, point = new Point(corner.x * _slotSize, corner.y * _slotSize));
            return point;
        }
    }

    private static IEnumerable<(Side Slanted, Side Straight)> UpperCorners() => [(Side.TopRight, Side.Right), (Side.TopLeft, Side.Left)];

    /// <summary>Cells that touch at a corner only, told by the lower one.</summary>
    private List<(Cell Cell, Side Side)> FindTouchingCorners() =>
    [
        .. from cell in _cells.Values
        where !cell.Near.Contains(Side.Top)
        from corner in UpperCorners()
        where !cell.Near.Contains(corner.Straight) && cell.Near.Contains(corner.Slanted)
        select (cell, corner.Slanted),
    ];

    /// <summary>
    /// Pulling would drag a shared point both ways, so the lower cell gets a copy of its own. Both
    /// cells then forget each other as neighbours, and FindBorders gives each an outer corner
    /// there.
    /// </summary>
    private void SplitTouchingCorners()
    {
        foreach (var (cell, side) in FindTouchingCorners())
        {
            if (side == Side.TopRight)
                cell.Face.TopRight = cell.Face.TopRight.Clone();
            else
                cell.Face.TopLight = cell.Face.TopLight.Clone();
            cell.Near.Remove(side);
            _cells[cell.Coord + SideUtils.ToInt2(side)].Near.Remove(SideUtils.Mirror(side));
        }
    }

    private void FindBorders()
    {
        foreach (var cell in _cells.Values)
        {
            foreach (var side in SideUtils.All)
            {
                if (cell.Near.Contains(side))
                    continue;
                // A free slanted side is an inner corner if both straight sides next to it are
                // taken, and an outer one if both are free. With just one taken the edge runs
                // straight on and needs no corner.
                var isNextThere = cell.Near.Contains(SideUtils.Rotate(side, 1));
                if (SideUtils.IsStraight(side))
                    _borders.Add(new Border(cell, side, cell.Face.GetPoint(side), IsOuter: true));
                else if (isNextThere == cell.Near.Contains(SideUtils.Rotate(side, -1)))
                    _borders.Add(new Border(cell, side, cell.Face.GetPoint(side), IsOuter: !isNextThere));
            }
        }
    }

    /// <summary>The two empty slots beside a touching corner show inner corners there.</summary>
    private void RoundTouchingCorners()
    {
        foreach (var (cell, side) in FindTouchingCorners())
        {
            var point = cell.Face.GetPoint(side);
            var beside = side == Side.TopRight ? Side.TopLeft : Side.TopRight;
            _borders.Add(new Border(cell, beside, point, IsOuter: false));
            _borders.Add(new Border(cell, SideUtils.Mirror(beside), point, IsOuter: false));
        }
    }

    /// <summary>
    /// The set compares points by reference, so a corner shared by two cells moves once for each
    /// side, not once for each cell. A corner on two borders, such as left and top, collects both
    /// offsets.
    /// </summary>
    private void PullOutlineInwards()
    {
        foreach (var side in SideUtils.Straight)
            foreach (var point in _borders
                .Where(border => border.Side == side)
                .SelectMany(border => border.Cell.Face.GetBorder(side)!)
                .ToHashSet())
                point.Position += BorderOffsetDict[side];
    }

    private void CreateCorners()
    {
        foreach (var border in _borders)
        {
            // Borders of straight sides carry no corner point and drop out here. A corner also
            // needs thickness on both sides it joins.
            if (border.Corner is not { } corner || !HasThickness(SideUtils.Horizontal(border.Side)) || !HasThickness(SideUtils.Vertical(border.Side)))
                continue;
            var picture = GetBorderRect(border.Side, border.IsOuter);
            var half = picture.Size * _slotSize;
            // The centre lies half a piece away on both axes, so the piece touches the corner
            // point with its own corner and extends away from the cell.
            var center = corner.Position.AsVector2() + SideUtils.ToInt2(border.Side).ToVector2() * half;
            _pieces.Add((Face.Create(center - half, center + half), picture));
        }
    }

    private void CreateEdges()
    {
        foreach (var (cell, side, _, _) in _borders)
        {
            if (!SideUtils.IsStraight(side) || !HasThickness(side))
                continue;
            var edge = cell.Face.GetBorder(side)!.Select(point => point.Position.AsVector2()).ToArray();
            var outer = edge.Select(point => point + SideUtils.ToInt2(side).ToVector2() * GetThickness(side) * _slotSize);
            var corners = edge.Concat(outer).ToArray();
            // The smallest and largest coordinates give the rectangle whichever side the edge is
            // on. Ends next to a diagonal slot are then shortened by that border's thickness,
            // where an inner corner piece takes over.
            var piece = Face.Create(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
            // A slot diagonally beside the edge has a border of its own there.
            foreach (var step in (ReadOnlySpan<int>)[-1, 1])
                if (cell.Near.Contains(SideUtils.Rotate(side, step)))
                    foreach (var point in piece.GetBorder(SideUtils.Rotate(side, step * 2))!)
                        point.Position += BorderSizeDict[SideUtils.Rotate(side, step * 2)];
            _pieces.Add((piece, GetBorderRect(SideUtils.Mirror(side))));
        }
    }

    private float GetThickness(Side side) => side switch
    {
        Side.Right => SizeRight,
        Side.Top => SizeTop,
        Side.Left => SizeLeft,
        _ => SizeBottom,
    };

    private bool HasThickness(Side side) => GetThickness(side) != 0;

    private void FillMesh()
    {
        // Distinct goes by reference too, so a shared corner becomes one vertex. Points have to be
        // added before the triangles below, which read their Ids.
        foreach (var point in _cells.Values.SelectMany(cell => SideUtils.Slanted.Select(cell.Face.GetPoint)).Distinct())
            AddPoint(point!, NoBorder);
        foreach (var (face, picture) in _pieces)
        {
            AddPoint(face.BottomLeft, picture.Min);
            AddPoint(face.BottomRight, new Vector2(picture.Max.X, picture.Y));
            AddPoint(face.TopLight, new Vector2(picture.X, picture.Max.Y));
            AddPoint(face.TopRight, picture.Max);
        }
        foreach (var face in _cells.Values.Select(cell => cell.Face).Concat(_pieces.Select(piece => piece.Face)))
            foreach (var triangle in face.Ids.Chunk(3))
                _mesh.AddTriangle(triangle[0], triangle[1], triangle[2]);
    }

    private void AddPoint(Point point, Vector2 inPicture)
    {
        // The count before adding is the index that the new vertex gets.
        point.Id = _mesh.Vertices.Count;
        _mesh.Vertices.Add(new Vertex(point.Position, point.Position.AsVector2() / _slotSize, uint.MaxValue, ToTexture(inPicture)));
    }

    /// <summary>The border's picture is one of several in its texture.</summary>
    private Vector2 ToTexture(Vector2 inPicture)
    {
        if (inPicture == NoBorder || SceneObject.RequireComponent<MeshRenderer>().Picture is not { TextureRect: var area })
            return inPicture;
        // Turns the height around and maps into the picture's part of the texture: with a minimum
        // of (0.5, 0) and a size of (0.5, 0.5), the place (0.5, 0.25) becomes (0.75, 0.375).
        return area.Min + new Vector2(inPicture.X, 1 - inPicture.Y) * area.Size;
    }

    /// <summary>A slot with its quad and the sides on which there are others.</summary>
    private sealed record Cell(Int2 Coord, Face Face, HashSet<Side> Near);

    /// <summary>An edge or corner where the ground ends. Outer corners stick out, inner ones lie between two slots.</summary>
    private readonly record struct Border(Cell Cell, Side Side, Point? Corner, bool IsOuter);
}

/// <summary>The ground of boards that only lessons show.</summary>
public sealed class TutorialSlotRenderer : SlotRenderer;
