namespace Engine;

/// <summary>Pixels that the graphics device holds.</summary>
public abstract class Texture(int width, int height) : EngineObject
{
    public int Width { get; } = width;

    public int Height { get; } = height;

    protected override string Label => $"texture of {Width} × {Height}";

    /// <summary>Replaces a part, counted from the top left; the bytes are R, G, B, A with alpha multiplied in.</summary>
    public abstract void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba);
}
