using System.Runtime.InteropServices;

namespace Engine.UI;

/// <summary>Draws the graphic beside it a second time, behind itself and tinted.</summary>
public class Shadow : Component, IMeshEffect
{
    [Authored]
    public Color EffectColor { get; set; } = new(0, 0, 0, 0.5f);

    /// <summary>Where the copy lies, in reference pixels.</summary>
    [Authored]
    public Vector2 EffectDistance { get; set; } = new(1, -1);

    public virtual void Apply(Graphic graphic, Mesh mesh) => AddCopy(mesh, mesh.Vertices.Count, mesh.Triangles.Count, EffectDistance);

    /// <summary>Tints and moves the latest corners of a mesh, and adds them once more as they were: those lie over all others.</summary>
    protected void AddCopy(Mesh mesh, int corners, int indices, Vector2 offset)
    {
        var (first, next) = (mesh.Vertices.Count - corners, mesh.Vertices.Count);
        CollectionsMarshal.SetCount(mesh.Vertices, next + corners);
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        vertices.Slice(first, corners).CopyTo(vertices[next..]);
        foreach (ref var vertex in vertices.Slice(first, corners))
        {
            vertex.Position += new Vector3(offset, 0);
            vertex.Rgba = (EffectColor with { A = EffectColor.A * (vertex.Rgba >> 24) / 255 }).ToRgba();
        }
        for (int i = mesh.Triangles.Count - indices, end = mesh.Triangles.Count; i < end; i += 3)
            mesh.AddTriangle(mesh.Triangles[i] + corners, mesh.Triangles[i + 1] + corners, mesh.Triangles[i + 2] + corners);
    }
}
