namespace Engine;

/// <summary>Pixels that the graphics device holds.</summary>
public abstract class Texture(int width, int height) : EngineObject
{
    private static int _last;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Tells textures apart when drawables are sorted.</summary>
    internal int Number { get; } = ++_last;

    /// <summary>Where pictures in it have no clear pixel, from 0 to 1, counted from the top left.</summary>
    internal List<Rect> SolidParts { get; } = [];

    protected override string DebugName => $"texture of {Width} × {Height}";

    /// <summary>Replaces a part, counted from the top left; the bytes are R, G, B, A with alpha multiplied in.</summary>
    public abstract void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba);

    /// <summary>Frees the pixels. Whoever still draws with the texture draws nothing.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Free();
        MarkDestroyed();
    }

    protected virtual void Free()
    {
    }
}
