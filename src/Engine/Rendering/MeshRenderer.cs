using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a mesh that code built, sorted among the sprites.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh Mesh { get; set; } = new();

    [Authored]
    public Sprite? Picture { get; set; }

    [Authored]
    public Color Color { get; set; } = Color.White;

    public override Rect Bounds => Mesh.AreaIn(Transform.World);

    protected internal override void Draw(DrawList list)
    {
        if (Mesh.Triangles.Count > 0 && Bounds.Overlaps(list.View))
            list.Add(
                this,
                Picture?.Texture,
                CollectionsMarshal.AsSpan(Mesh.Vertices),
                CollectionsMarshal.AsSpan(Mesh.Triangles),
                Transform.World,
                Color,
                Material);
    }
}
