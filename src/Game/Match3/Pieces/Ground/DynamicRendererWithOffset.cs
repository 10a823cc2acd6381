using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Draws ground that moves with its contents: a square below each, and a border around all that touch. Cells come column by column, and see what
/// the walls of earlier ones did to their faces.
/// </summary>
public abstract partial class DynamicRendererWithOffset<T> : BaseShaderSlotRenderer where T : BaseSlotContent
{
    private const float DELTA = 0.00001f;

    /// <summary>For the texture that a vertex doesn't show.</summary>
    private static readonly Vector2 NoPicture = new(-1, 0);

    private readonly HashSet<T> _allSimilarCells = [];
    private readonly Dictionary<T, Vector3> _drawnPositions = [];
    private readonly Dictionary<Int2, RenderedCell> _cells = [];
    private readonly List<RenderedWall> _walls = [];
    private readonly List<RenderedCorner> _corners = [];
    private Mesh _mesh = null!;

    public bool IsGroundCellsEmpty => _allSimilarCells.Count == 0;

    private float HalfSlot => _slotSize / 2;

    /// <summary>Whether strips close the ground where a neighbour touches only a part of a side.</summary>
    protected virtual bool HasPatches => true;

    /// <summary>Since the last build, something came, left or moved.</summary>
    protected bool IsStale
    {
        get
        {
            if (_drawnPositions.Count != _allSimilarCells.Count)
                return true;
            foreach (var content in _allSimilarCells)
                if (!_drawnPositions.TryGetValue(content, out var position) || position != GetPosition(content))
                    return true;
            return false;
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        _slotSize = Match3SceneSubmodule.M3Settings.SlotSize;
        _allSimilarCells.Clear();
        _mesh = CreateMesh();
        InitMeshFilter(_mesh);
        InitMeshRenderer();
        InitBorderOffsetsDict();
    }

    public void AddGroundCell(T content) => _allSimilarCells.Add(content);

    public void RemoveGroundCell(T content) => _allSimilarCells.Remove(content);

    public void Build()
    {
        Clear();
        InitFieldCells();
        foreach (var cell in _cells.Values)
            SetCellNeighbors(cell);
        foreach (var cell in _cells.Values)
            CellFaceVerticalFormation(cell);
        foreach (var cell in _cells.Values)
        {
            SetCellWalls(cell);
            SetCellCorners(cell);
        }
        BuildMesh();
    }

    public override void Rebuild() => Build();

    /// <summary>Only what is registered is drawn.</summary>
    public override void Build(List<Int2> slots)
    {
    }

    public override void BuildByMap(Dictionary<Int2, Vector3> map)
    {
    }

    public override void Clear()
    {
        _mesh.Clear();
        _cells.Clear();
        _walls.Clear();
        _corners.Clear();
    }

    private static bool ApproximatelyEqual(float a, float b) => MathF.Abs(a - b) <= DELTA;

    protected bool TryGetCell(Int2 coord, [NotNullWhen(true)] out RenderedCell? cell) => _cells.TryGetValue(coord, out cell);

    private static bool IsPointInRect(Vector3 point, Vector3 topLeft, Vector3 bottomRight) =>
        topLeft.X <= point.X && point.X <= bottomRight.X && bottomRight.Y <= point.Y && point.Y <= topLeft.Y;

    private static bool IsDiagonalFalling(T content) =>
        content is BaseChip { Falling.CurrentValue: true } && MathF.Abs(content.Transform.LocalPosition.X) > DELTA;

    /// <summary>Seen from the field, which may be on its way itself.</summary>
    private Vector3 GetPosition(T content) => (content.Transform.Position - Transform.Position) with { Z = 0 };

    private void InitFieldCells()
    {
        _drawnPositions.Clear();
        foreach (var content in _allSimilarCells)
            _drawnPositions[content] = GetPosition(content);
        foreach (var content in _allSimilarCells.Where(content => content.ParentSlot.Exists()).OrderBy(content => (content.ParentSlot!.X, content.ParentSlot.Y)))
        {
            var position = _drawnPositions[content];
            var (middle, half) = (new Vector2(position.X, position.Y), new Vector2(HalfSlot));
            var coord = content.ParentSlot!.position;
            _cells[coord] = new RenderedCell(coord, position, IsDiagonalFalling(content), Face.Create(middle - half, middle + half));
        }
    }

    private void SetCellNeighbors(RenderedCell cell)
    {
        if (cell.IsFallingDiagonally)
            return;
        foreach (var side in SideUtils.All)
            if (_cells.TryGetValue(cell.Coord + SideUtils.ToInt2(side), out var near) && !near.IsFallingDiagonally)
                cell.Near[side] = near;
    }

    /// <summary>What has fallen far enough may cover a cell from two rows away.</summary>
    private void CellFaceVerticalFormation(RenderedCell cell)
    {
        foreach (var side in (ReadOnlySpan<Side>)[Side.Top, Side.Bottom])
        {
            var direction = SideUtils.ToInt2(side);
            var beyond = cell.Position + new Vector3(0, direction.y * (HalfSlot + CornerCheckpointsOffset), 0);
            if (IsCovered(cell.Coord + direction, beyond) || IsCovered(cell.Coord + direction * 2, beyond))
                continue;
            cell.Walls.Add(side);
            PullInwards(cell.Face, side);
        }
    }

    private bool IsCovered(Int2 coord, Vector3 point)
    {
        var half = new Vector3(HalfSlot, -HalfSlot, 0);
        return _cells.TryGetValue(coord, out var cell) && IsPointInRect(point, cell.Position - half, cell.Position + half);
    }

    /// <summary>Both points of a straight side.</summary>
    private void PullInwards(Face face, Side side)
    {
        foreach (var point in face.GetBorder(side)!)
            point.Position += BorderOffsetDict[side];
    }

    /// <summary>Borders lie below the ground.</summary>
    private void BuildMesh()
    {
        foreach (var side in SideUtils.Straight)
            foreach (var wall in _walls)
                if (wall.Side == side)
                    AddBorder(CreateWallFace(wall), GetBorderRect(SideUtils.Mirror(side)));
        foreach (var corner in _corners)
            AddBorder(corner.Face, corner.Picture);
        foreach (var cell in _cells.Values)
        {
            AddGround(cell.Face, cell.Position);
            foreach (var patch in cell.Patches.Values)
                AddGround(patch, cell.Position);
        }
    }

    /// <summary>Each shows the part of the picture that it covers of its cell.</summary>
    private void AddGround(Face face, Vector3 cellPosition)
    {
        AddFace(face, Show);

        (Vector2, Vector2) Show(Vector3 point)
        {
            var part = (point - cellPosition) / _slotSize;
            return (new Vector2(part.X, part.Y) + new Vector2(0.5f), NoPicture);
        }
    }

    private void AddBorder(Face face, Rect picture)
    {
        var (min, size) = (face.BottomLeft.Position, face.TopRight.Position - face.BottomLeft.Position);
        AddFace(face, point => (NoPicture, picture.Min + picture.Size * new Vector2((point.X - min.X) / size.X, (point.Y - min.Y) / size.Y)));
    }

    private void AddFace(Face face, Func<Vector3, (Vector2 Ground, Vector2 Border)> show)
    {
        var first = _mesh.Vertices.Count;
        foreach (var point in (ReadOnlySpan<Point>)[face.BottomLeft, face.BottomRight, face.TopLight, face.TopRight])
        {
            var (ground, border) = show(point.Position);
            _mesh.Vertices.Add(new Vertex(point.Position, ground, uint.MaxValue, border));
        }
        _mesh.AddTriangle(first + 1, first, first + 2);
        _mesh.AddTriangle(first + 2, first + 3, first + 1);
    }
}
