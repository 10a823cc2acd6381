namespace Engine;

public sealed class NullGraphicsDevice : IGraphicsDevice
{
    public Texture CreateTexture(int width, int height, bool hasMipmaps) => new NullTexture(width, height);

    public Texture CreateTexture(int width, int height, int levels, ReadOnlySpan<byte> rgba) => new NullTexture(width, height);

    public void BeginFrame(Vector2 size, Color background)
    {
    }

    public void BeginView(Rect pixels)
    {
    }

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<uint> indices, ReadOnlySpan<DrawBatch> batches, in Matrix4x4 projection)
    {
    }

    public byte[] ReadPixels() => [];

    private sealed class NullTexture(int width, int height) : Texture(width, height)
    {
        public override void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
        {
        }
    }
}
