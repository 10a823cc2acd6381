using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Gathers what a camera sees in a frame, sorts it and hands it to the device in few batches.</summary>
public sealed partial class DrawList
{
    /// <summary>A hiding shape also hides what lies at its own depth, whatever rounding does to both.</summary>
    private const float HidingLead = 0.0005f;

    private Vertex[] _vertices = new Vertex[4096];
    private uint[] _indices = new uint[8192];
    private uint[] _sortedIndices = new uint[8192];
    private Item[] _items = new Item[1024];
    private UInt128[] _keys = new UInt128[1024];
    private int[] _order = new int[1024];
    private int _vertexCount;
    private int _indexCount;
    private int _itemCount;
    private bool _isSorted = true;
    private Renderer? _renderer;
    private ulong _sorting;
    private uint _group;

    private readonly List<DrawBatch> _batches = [];

    /// <summary>The rectangle of the world that is seen: what lies outside need not be added.</summary>
    public Rect View { get; private set; }

    /// <summary>What was added since the beginning, in the world.</summary>
    internal ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    /// <summary>
    /// Adds triangles placed by <paramref name="world"/> and tinted, with the sorting of <paramref name="renderer"/>.
    /// What one renderer adds is drawn in the order in which it came.
    /// </summary>
    public void Add(
        Renderer renderer,
        Texture? texture,
        ReadOnlySpan<Vertex> vertices,
        ReadOnlySpan<int> triangles,
        in Matrix4x4 world,
        Color tint,
        Material? material = null,
        DrawMask? mask = null)
    {
        var first = (uint)_vertexCount;
        var target = TakeVertices(vertices.Length);
        var isTinted = tint != Color.White;
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            target[i] = vertex with
            {
                Position = Vector3.Transform(vertex.Position, world),
                Rgba = isTinted ? Tint(vertex.Rgba, tint) : vertex.Rgba,
            };
        }
        var indices = AddItem(renderer, texture, material, mask, false, triangles.Length);
        for (var i = 0; i < triangles.Length; i++)
            indices[i] = first + (uint)triangles[i];
    }

    /// <summary>Room for a rectangle's four corners in the world, clockwise from the lower left.</summary>
    internal Span<Vertex> AddQuad(Renderer renderer, Texture texture)
    {
        var first = (uint)_vertexCount;
        var corners = TakeVertices(4);
        AddTriangles(AddItem(renderer, texture, renderer.Material, null, false, 6), first);
        return corners;
    }

    private static void AddTriangles(Span<uint> indices, uint first)
    {
        indices[0] = first;
        indices[1] = first + 1;
        indices[2] = first + 2;
        indices[3] = first;
        indices[4] = first + 2;
        indices[5] = first + 3;
    }

    /// <summary>Adds a shape that is not seen but hides what is drawn later and lies behind it.</summary>
    internal void AddHiding(Renderer renderer, Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> triangles, in Matrix4x4 world)
    {
        var nearer = world;
        nearer.M43 -= HidingLead;
        Add(renderer, texture, vertices, triangles, nearer, Color.White);
        _items[_itemCount - 1].OnlyHides = true;
    }

    /// <param name="pixel">The height of one in the world.</param>
    internal void Begin(Rect view, float pixel = 0)
    {
        (View, _pixel) = (view, pixel);
        _vertexCount = _indexCount = _itemCount = 0;
        _isSorted = true;
        _renderer = null;
    }

    internal void Send(in Matrix4x4 projection)
    {
        if (_itemCount == 0)
            return;
        if (!_isSorted)
            Array.Sort(_keys, _order, 0, _itemCount);
        LeaveOutCovered(projection);
        BuildBatches();
        Graphics.Device.Draw(
            _vertices.AsSpan(0, _vertexCount),
            (_isSorted ? _indices : _sortedIndices).AsSpan(0, _indexCount),
            CollectionsMarshal.AsSpan(_batches),
            projection);
        _batches.Clear();
        Array.Clear(_items, 0, _itemCount);
    }

    private static uint Tint(uint rgba, Color tint)
    {
        static uint Part(uint value, float share) => (uint)Math.Clamp(value * share + 0.5f, 0, 255);
        return Part(rgba & 255, tint.R)
            | Part(rgba >> 8 & 255, tint.G) << 8
            | Part(rgba >> 16 & 255, tint.B) << 16
            | Part(rgba >> 24, tint.A) << 24;
    }

    private Span<Vertex> TakeVertices(int count)
    {
        if (_vertexCount + count > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(_vertices.Length * 2, _vertexCount + count));
        var taken = _vertices.AsSpan(_vertexCount, count);
        _vertexCount += count;
        return taken;
    }

    private Span<uint> AddItem(Renderer renderer, Texture? texture, Material? material, DrawMask? mask, bool onlyHides, int indexCount)
    {
        if (_itemCount == _items.Length)
        {
            Array.Resize(ref _items, _itemCount * 2);
            Array.Resize(ref _keys, _itemCount * 2);
            Array.Resize(ref _order, _itemCount * 2);
        }
        if (renderer != _renderer)
            BeginRenderer(renderer, texture, material);
        _items[_itemCount] = new Item
        {
            Texture = texture,
            Material = material,
            Values = renderer.Values,
            Mask = mask ?? renderer.Mask,
            OnlyHides = onlyHides,
            FirstIndex = _indexCount,
            IndexCount = indexCount,
        };
        var key = new UInt128(_sorting, (ulong)_group << 32 | (uint)_itemCount);
        _isSorted &= _itemCount == 0 || key >= _keys[_itemCount - 1];
        _keys[_itemCount] = key;
        _order[_itemCount] = _itemCount;
        _itemCount++;
        return TakeIndices(indexCount);
    }

    private Span<uint> TakeIndices(int count)
    {
        if (_indexCount + count > _indices.Length)
        {
            Array.Resize(ref _indices, Math.Max(_indices.Length * 2, _indexCount + count));
            Array.Resize(ref _sortedIndices, _indices.Length);
        }
        _indexCount += count;
        return _indices.AsSpan(_indexCount - count, count);
    }

    /// <summary>Among equals in layer, order, depth and rank, those with the same picture and material come together.</summary>
    private void BeginRenderer(Renderer renderer, Texture? texture, Material? material)
    {
        _renderer = renderer;
        var layer = (ulong)(renderer.LayerPlace & 0xFF);
        var order = (ulong)(Math.Clamp(renderer.SortingOrder, short.MinValue, short.MaxValue) - short.MinValue);
        var depth = BitConverter.SingleToUInt32Bits(renderer.Transform.World.M43);
        // Floats sort like whole numbers once the sign is turned; the farthest comes first.
        depth = ~((depth & 0x80000000) != 0 ? ~depth : depth | 0x80000000);
        _sorting = layer << 56 | order << 40 | (ulong)depth << 8;
        const uint ranked = 0x80000000;
        _group = renderer.Rank > 0
            ? ranked | renderer.Rank
            : (uint)((texture?.Number ?? 0) << 12 ^ (material is null ? 0 : material.GetHashCode() & 0xFFF)) & ~ranked;
    }

    private void BuildBatches()
    {
        var copied = 0;
        for (var i = 0; i < _itemCount; i++)
        {
            ref readonly var item = ref _items[_order[i]];
            if (!_isSorted)
                Array.Copy(_indices, item.FirstIndex, _sortedIndices, copied, item.IndexCount);
            var count = _batches.Count;
            if (count > 0 && Continues(_batches[count - 1], item))
                _batches[count - 1] = _batches[count - 1] with { IndexCount = _batches[count - 1].IndexCount + item.IndexCount };
            else
                _batches.Add(new DrawBatch(item.Texture, item.Material, item.Values, item.Mask, item.OnlyHides, copied, item.IndexCount));
            copied += item.IndexCount;
        }
        _indexCount = copied;
    }

    private static bool Continues(in DrawBatch batch, in Item item) =>
        batch.Texture == item.Texture
        && batch.Material == item.Material
        && batch.Values == item.Values
        && batch.Mask == item.Mask
        && batch.OnlyHides == item.OnlyHides;

    private struct Item
    {
        public Texture? Texture;
        public Material? Material;
        public ShaderValues? Values;
        public DrawMask? Mask;
        public bool OnlyHides;
        public int FirstIndex;
        public int IndexCount;
    }
}
