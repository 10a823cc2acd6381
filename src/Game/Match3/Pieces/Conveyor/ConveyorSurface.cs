using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Draws what a belt's elements stand on: a strip that runs through all cells and around their corners, in a frame, with a gate where it
/// begins and where it ends.
/// </summary>
public sealed class ConveyorSurface : BaseModularMechanicLogic
{
    /// <summary>Pieces of a quarter of a circle, which the picture follows.</summary>
    private const int PiecesAlongTurn = 8;
    private const int PiecesAcrossTurn = 4;

    [Inject] private Match3Field _match3Field = null!;
    [Inject] private MatchThreeSettings _m3Settings = null!;

    /// <summary>The picture is one cell long and runs upwards.</summary>
    [Authored] private MeshRenderer _strip = null!;

    /// <summary>One in each cell runs along with the strip. Its picture points upwards, and keeps its shape around corners.</summary>
    [Authored] private MeshRenderer _arrows = null!;

    /// <summary>The picture is a plate below each cell.</summary>
    [Authored] private MeshRenderer _frame = null!;

    /// <summary>From the edge of the belt, in slots.</summary>
    [Authored] private float _frameWidth = 0.04f;

    [Authored] private Color _frameColor = Color.White;
    [Authored] private float _outlineWidth = 0.07f;
    [Authored] private Color _outlineColor = Color.Black;

    /// <summary>Opens upwards, at the lower edge of the cell where elements come in.</summary>
    [Authored] private SceneObject? _entry = null;

    /// <summary>As the entry, at the upper edge of the last cell.</summary>
    [Authored] private SceneObject? _exit = null;

    /// <summary>As the elements move.</summary>
    [Authored] private Curve _pace = Curve.EaseInOut;

    private readonly List<Cell> _cells = [];
    private UskoConveyor? _conveyor;
    private bool _wasMoving;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        _conveyor = (UskoConveyor)SlotContent!;
        _cells.Clear();
        foreach (var part in _conveyor.Parts)
            _cells.Add(new Cell(part, _conveyor.Parts.FirstOrDefault(other => other.NextPart == part)));
        _strip.Transform.Position = _arrows.Transform.Position = _frame.Transform.Position = _match3Field.SceneFolder!.Position;
        FillFrame();
        FillStrip(0);
        PlaceGates();
    }

    protected override void OnUpdate()
    {
        if (_conveyor?.MoveProgress is not { } progress || progress <= 0 && !_wasMoving)
            return;
        _wasMoving = progress > 0;
        FillStrip(_pace.At(progress));
    }

    private void FillFrame()
    {
        _frame.Mesh.Clear();
        AddPlates(_outlineWidth, _outlineColor);
        AddPlates(_frameWidth, _frameColor);
    }

    private void AddPlates(float rim, Color color)
    {
        var size = new Vector2(1 + rim * 2) * _m3Settings.SlotSize;
        foreach (var cell in _cells)
        {
            Add(cell.Middle);
            // The plates have round corners, which would leave notches between two cells.
            if (cell.Part.NextPart is not null)
                Add(cell.Middle + cell.Out / 2);
        }

        void Add(Vector2 middle) =>
            _frame.Mesh.AddQuad(new Rect(middle * _m3Settings.SlotSize - size / 2, size), _frame.Picture!.TextureRect, color);
    }

    /// <summary>What leaves a cell at its front is the picture's upper part, so each cell shows the picture in two parts while it runs.</summary>
    private void FillStrip(float shift)
    {
        _strip.Mesh.Clear();
        _arrows.Mesh.Clear();
        foreach (var cell in _cells)
        {
            AddArrow(cell, (0.5f + shift) % 1);
            if (shift > 0)
                AddStrip(cell, 0, shift, 1 - shift);
            if (shift < 1)
                AddStrip(cell, shift, 1, 0);
        }
    }

    private void AddStrip(Cell cell, float from, float to, float pictureFrom)
    {
        var (mesh, picture) = (_strip.Mesh, _strip.Picture!.TextureRect);
        var (length, width) = cell.IsTurn ? (PiecesAlongTurn, PiecesAcrossTurn) : (1, 1);
        for (var i = 0; i <= length; i++)
            for (var j = 0; j <= width; j++)
            {
                var (along, across) = (float.Lerp(from, to, (float)i / length), (float)j / width);
                var height = 1 - (pictureFrom + along - from);
                mesh.Vertices.Add(new Vertex(
                    new Vector3(cell.PlaceOf(across, along) * _m3Settings.SlotSize, 0), picture.Min + picture.Size * new Vector2(across, height), uint.MaxValue));
                if (i == 0 || j == 0)
                    continue;
                var last = mesh.Vertices.Count - 1;
                var before = last - width - 1;
                mesh.AddTriangle(before - 1, last - 1, last);
                mesh.AddTriangle(before - 1, last, before);
            }
    }

    private void AddArrow(Cell cell, float along)
    {
        var (mesh, picture) = (_arrows.Mesh, _arrows.Picture!);
        var (middle, ahead) = (cell.PlaceOf(0.5f, along), cell.WayAt(along));
        var aside = new Vector2(ahead.Y, -ahead.X);
        // Where the belt ends, arrows shrink rather than stick out.
        var scale = Math.Min(cell.IsFirst ? along * 2 : 1, cell.Part.NextPart is null ? (1 - along) * 2 : 1);
        var first = mesh.Vertices.Count;
        for (var y = 0; y < 2; y++)
            for (var x = 0; x < 2; x++)
            {
                var corner = (picture.PixelRect.Min + picture.PixelRect.Size * new Vector2(x, y)) * scale / picture.PixelsPerUnit;
                mesh.Vertices.Add(new Vertex(
                    new Vector3(middle * _m3Settings.SlotSize + aside * corner.X + ahead * corner.Y, 0),
                    picture.TextureRect.Min + picture.TextureRect.Size * new Vector2(x, 1 - y), uint.MaxValue));
            }
        mesh.AddTriangle(first, first + 2, first + 3);
        mesh.AddTriangle(first, first + 3, first + 1);
    }

    private void PlaceGates()
    {
        foreach (var gate in (ReadOnlySpan<SceneObject?>)[_entry, _exit])
            gate?.SetActive(false, "a ring has no ends");
        foreach (var cell in _cells)
        {
            if (cell.IsFirst)
                Place(_entry, cell.Middle - cell.In / 2, cell.In);
            if (cell.Part.NextPart is null)
                Place(_exit, cell.Middle + cell.Out / 2, cell.Out);
        }

        void Place(SceneObject? gate, Vector2 at, Vector2 direction)
        {
            if (gate is null)
                return;
            gate.SetActive(true);
            gate.Transform.Position = _match3Field.SceneFolder!.Position + new Vector3(at * _m3Settings.SlotSize, gate.Transform.LocalPosition.Z);
            gate.Transform.LocalRotation = new Vector3(0, 0, MathF.Atan2(-direction.X, direction.Y) * 180 / MathF.PI);
        }
    }

    /// <summary>In slots, from the field's lower left corner.</summary>
    private sealed class Cell(ConveyorPartData part, ConveyorPartData? before)
    {
        public ConveyorPartData Part { get; } = part;

        public bool IsFirst { get; } = before is null;

        public Vector2 Middle { get; } = ToVector(part.Slot.position) + new Vector2(0.5f);

        /// <summary>The ways on which elements come and go.</summary>
        public Vector2 In { get; } = ToVector(SideUtils.ToInt2((before ?? part).Direction));

        public Vector2 Out { get; } = ToVector(SideUtils.ToInt2(part.Direction));

        public bool IsTurn => Vector2.Dot(In, Out) == 0;

        /// <summary>From the left edge to the right one, and from the back to the front.</summary>
        public Vector2 PlaceOf(float across, float along)
        {
            if (!IsTurn)
                return Middle + Out * (along - 0.5f) + new Vector2(Out.Y, -Out.X) * (across - 0.5f);
            // Around the corner between both ways.
            var hub = Middle + (Out - In) / 2;
            var isLeftTurn = In.X * Out.Y - In.Y * Out.X > 0;
            var (sin, cos) = MathF.SinCos(along * MathF.PI / 2);
            return hub + (In * sin - Out * cos) * (isLeftTurn ? across : 1 - across);
        }

        public Vector2 WayAt(float along)
        {
            if (!IsTurn)
                return Out;
            var (sin, cos) = MathF.SinCos(along * MathF.PI / 2);
            return In * cos + Out * sin;
        }

        private static Vector2 ToVector(Int2 cells) => new(cells.x, cells.y);
    }
}
