using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a mesh that code built, sorted among the sprites.</summary>
public sealed class MeshRenderer : Renderer
{
    private Rect _local;
    private int _measuredVersion = -1;

    public Mesh Mesh { get; set; } = new();

    [Authored]
    public Sprite? Picture { get; set; }

    [Authored]
    public Color Color { get; set; } = Color.White;

    public override Rect Bounds
    {
        get
        {
            if (_measuredVersion != Mesh.Version)
                Measure();
            Span<Vector3> corners =
            [
                Transform.LocalToWorld(new Vector3(_local.Min, 0)),
                Transform.LocalToWorld(new Vector3(_local.Max, 0)),
                Transform.LocalToWorld(new Vector3(_local.X, _local.Max.Y, 0)),
                Transform.LocalToWorld(new Vector3(_local.Max.X, _local.Y, 0)),
            ];
            var (min, max) = (corners[0], corners[0]);
            foreach (var corner in corners)
                (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
            return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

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

    private void Measure()
    {
        _measuredVersion = Mesh.Version;
        if (Mesh.Vertices.Count == 0)
            return;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in Mesh.Vertices)
        {
            var at = new Vector2(vertex.Position.X, vertex.Position.Y);
            (min, max) = (Vector2.Min(min, at), Vector2.Max(max, at));
        }
        _local = Rect.FromMinMax(min, max);
    }
}
