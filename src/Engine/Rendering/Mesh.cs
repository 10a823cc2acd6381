namespace Engine;

/// <summary>Corners and triangles that code builds. Both windings are visible.</summary>
public sealed class Mesh
{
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
}
