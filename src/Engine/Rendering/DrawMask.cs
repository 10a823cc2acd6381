namespace Engine;

/// <summary>A shape outside which nothing is drawn; it lies within its parent's shape.</summary>
public sealed class DrawMask
{
    public DrawMask? Parent { get; init; }

    public required Mesh Shape { get; init; }

    /// <summary>Where set, only the opaque part of the picture belongs to the shape.</summary>
    public Texture? Texture { get; init; }

    public Matrix4x4 World { get; set; } = Matrix4x4.Identity;
}
