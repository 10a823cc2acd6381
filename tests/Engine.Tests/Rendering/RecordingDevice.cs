namespace Engine.Tests;

/// <summary>Notes where rectangles are drawn.</summary>
internal sealed class RecordingDevice : IGraphicsDevice
{
    private readonly NullGraphicsDevice _device = new();

    /// <summary>The left and right edge of each rectangle, in the order of drawing.</summary>
    public List<float> Edges { get; } = [];

    /// <summary>The opacity of the last one, up to 255.</summary>
    public uint Alpha { get; private set; }

    /// <summary>What all of them cover, in units of the world.</summary>
    public float Area { get; private set; }

    /// <summary>How many calls the picture takes.</summary>
    public int Batches { get; private set; }

    public Texture CreateTexture(int width, int height, bool hasMipmaps) => _device.CreateTexture(width, height, hasMipmaps);

    public Texture CreateTexture(int width, int height, int levels, ReadOnlySpan<byte> rgba) => _device.CreateTexture(width, height, levels, rgba);

    public void BeginFrame(Vector2 size, Color background)
    {
        Edges.Clear();
        Batches = 0;
        Area = 0;
    }

    public bool ShowsBehind(Material material) => material.Shader == "blur";

    public void BeginView(Rect pixels)
    {
    }

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<uint> indices, ReadOnlySpan<DrawBatch> batches, in Matrix4x4 projection)
    {
        Batches += batches.Length;
        for (var i = 0; i < indices.Length; i += 6)
        {
            // The first and third corner of a rectangle lie opposite each other.
            Edges.Add(MathF.Round(vertices[(int)indices[i]].Position.X, 1));
            Edges.Add(MathF.Round(vertices[(int)indices[i + 2]].Position.X, 1));
            var size = vertices[(int)indices[i + 2]].Position - vertices[(int)indices[i]].Position;
            Area += Math.Abs(size.X * size.Y);
            Alpha = vertices[(int)indices[i]].Rgba >> 24;
        }
    }

    public byte[] ReadPixels() => [];
}
