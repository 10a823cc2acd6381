namespace Engine;

/// <summary>Corners and triangles that code builds. Both windings are visible.</summary>
public sealed class Mesh
{
    private Rect _area;
    private int _measuredVersion = -1;

    public List<Vertex> Vertices { get; } = [];

    public List<int> Triangles { get; } = [];

    /// <summary>Grows with every change, so that others can keep what they derived from the mesh.</summary>
    public int Version { get; private set; }

    public void Clear()
    {
        Vertices.Clear();
        Triangles.Clear();
        Version++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        Triangles.Add(a);
        Triangles.Add(b);
        Triangles.Add(c);
        Version++;
    }

    /// <summary>A rectangle with the part <paramref name="texture"/> of its texture (0 to 1, y downwards from the top).</summary>
    public void AddQuad(Rect at, Rect texture, Color color)
    {
        var first = Vertices.Count;
        var rgba = color.ToRgba();
        Vertices.Add(new Vertex(new Vector3(at.X, at.Y, 0), new Vector2(texture.X, texture.Y + texture.Height), rgba));
        Vertices.Add(new Vertex(new Vector3(at.X, at.Y + at.Height, 0), new Vector2(texture.X, texture.Y), rgba));
        Vertices.Add(new Vertex(new Vector3(at.X + at.Width, at.Y + at.Height, 0), new Vector2(texture.X + texture.Width, texture.Y), rgba));
        Vertices.Add(new Vertex(new Vector3(at.X + at.Width, at.Y, 0), new Vector2(texture.X + texture.Width, texture.Y + texture.Height), rgba));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
    }

    /// <summary>The upright rectangle that holds the mesh where <paramref name="world"/> puts it.</summary>
    public Rect AreaIn(in Matrix4x4 world)
    {
        if (_measuredVersion != Version)
            Measure();
        Span<Vector3> corners =
        [
            Vector3.Transform(new Vector3(_area.Min, 0), world),
            Vector3.Transform(new Vector3(_area.Max, 0), world),
            Vector3.Transform(new Vector3(_area.X, _area.Max.Y, 0), world),
            Vector3.Transform(new Vector3(_area.Max.X, _area.Y, 0), world),
        ];
        var (min, max) = (corners[0], corners[0]);
        foreach (var corner in corners)
            (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    private void Measure()
    {
        _measuredVersion = Version;
        if (Vertices.Count == 0)
            return;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in Vertices)
        {
            var at = new Vector2(vertex.Position.X, vertex.Position.Y);
            (min, max) = (Vector2.Min(min, at), Vector2.Max(max, at));
        }
        _area = Rect.FromMinMax(min, max);
    }
}
