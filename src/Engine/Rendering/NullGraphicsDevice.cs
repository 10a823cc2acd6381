namespace Engine;

public sealed class NullGraphicsDevice : IGraphicsDevice
{
    public Texture CreateTexture(int width, int height, bool hasMipmaps) => new NullTexture(width, height);

    private sealed class NullTexture(int width, int height) : Texture(width, height)
    {
        public override void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
        {
        }
    }
}
