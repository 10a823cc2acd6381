namespace Engine;

/// <summary>Draws what the batcher gathered. Without a window a device that draws nothing takes its place.</summary>
public interface IGraphicsDevice
{
    string Name => "none";

    /// <summary>In megabytes; 0 when the device does not tell.</summary>
    int MemorySize => 0;

    Texture CreateTexture(int width, int height, bool hasMipmaps);

    /// <summary>A finished picture, followed by copies of itself that are half as large each.</summary>
    Texture CreateTexture(int width, int height, int levels, ReadOnlySpan<byte> rgba);

    /// <summary>Whether a material shows what was drawn before it, and around it.</summary>
    bool ShowsBehind(Material material) => false;

    /// <summary>Clears the picture and sets its size in pixels.</summary>
    void BeginFrame(Vector2 size, Color background);

    /// <summary>Limits what follows to a part of the picture, and forgets all depths.</summary>
    void BeginView(Rect pixels);

    void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<uint> indices, ReadOnlySpan<DrawBatch> batches, in Matrix4x4 projection);

    /// <summary>The picture as it stands, R, G, B, A from the top left.</summary>
    byte[] ReadPixels();
}
