namespace Engine;

/// <summary>Gathers what a camera sees in a frame, sorts it and hands it to the device in few batches.</summary>
public sealed class DrawList
{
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
        DrawMask? mask = null) =>
        throw new NotImplementedException();
}
