namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Makes the mesh beside it a line around some ground. Pieces that touch share one line.</summary>
public sealed class BorderGeneratorComponent : Component
{
    [Authored] private List<GeneratedMeshInfo> _ground = [];
    [Authored] private float _lineWidth = 0.1f;

    /// <summary>Points that are no farther from each other count as the same.</summary>
    [Authored] private float _equalPointDiffError = 0.001f;

    /// <summary>Adds lines around all of the meshes together, and returns their points, a group for each line.</summary>
    public IReadOnlyList<IReadOnlyList<Vector2>> Draw(IEnumerable<Mesh> meshes)
    {
        var groups = GetBoundVerticesGroups(GetBoundEdges([.. meshes.SelectMany(GetEdges)]));
        CreateGeneratedLines(groups);
        return groups;
    }

    public void RedrawFromBoundVerticesGroups(IEnumerable<IReadOnlyList<Vector2>> groups)
    {
        ClearGeneratedLines();
        CreateGeneratedLines(groups);
    }

    public void ClearGeneratedLines() => SceneObject.RequireComponent<MeshRenderer>().Mesh.Clear();

    protected override void OnStart() => Draw(_ground.Select(ground => ground.Mesh));

    private static IEnumerable<Edge> GetEdges(Mesh mesh)
    {
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
            for (var corner = 0; corner < 3; corner++)
                yield return new Edge(GetPoint(i + corner), GetPoint(i + (corner + 1) % 3));

        Vector2 GetPoint(int index) => mesh.Vertices[mesh.Triangles[index]].Position is var point ? new Vector2(point.X, point.Y) : default;
    }

    /// <summary>Two triangles walk along the edge that they share in opposite directions: what has no such partner is the rim.</summary>
    private List<Edge> GetBoundEdges(List<Edge> edges)
    {
        for (var last = edges.Count - 1; last > 0; last--)
        {
            var edge = edges[last];
            var partner = edges.FindLastIndex(last - 1, other => AreSame(other.End, edge.Start) && AreSame(other.Start, edge.End));
            if (partner < 0)
                continue;
            edges.RemoveAt(last--);
            edges.RemoveAt(partner);
        }
        for (var i = 0; i < edges.Count - 2; i++)
        {
            var next = edges.FindIndex(i + 1, other => AreSame(other.Start, edges[i].End));
            if (next > i + 1)
                (edges[i + 1], edges[next]) = (edges[next], edges[i + 1]);
        }
        return edges;
    }

    private List<IReadOnlyList<Vector2>> GetBoundVerticesGroups(List<Edge> edges)
    {
        var groups = new List<IReadOnlyList<Vector2>>();
        var group = new List<Vector2>();
        foreach (var (index, edge) in edges.Index())
        {
            group.Add(edge.Start);
            if (index + 1 < edges.Count && AreSame(edges[index + 1].Start, edge.End))
                continue;
            groups.Add(group);
            group = [];
        }
        return groups;
    }

    private void CreateGeneratedLines(IEnumerable<IReadOnlyList<Vector2>> groups)
    {
        var mesh = SceneObject.RequireComponent<MeshRenderer>().Mesh;
        foreach (var group in groups)
            AddLine(mesh, group);
    }

    private void AddLine(Mesh mesh, IReadOnlyList<Vector2> corners)
    {
        var first = mesh.Vertices.Count;
        var count = corners.Count;
        for (var i = 0; i < count; i++)
        {
            var along = Vector2.Normalize(corners[(i + 1) % count] - corners[(i + count - 1) % count]);
            var side = new Vector2(-along.Y, along.X) * (_lineWidth / 2);
            mesh.Vertices.Add(new Vertex(new Vector3(corners[i] + side, 0), Vector2.Zero, Color.White.ToRgba()));
            mesh.Vertices.Add(new Vertex(new Vector3(corners[i] - side, 0), Vector2.One, Color.White.ToRgba()));
            var (left, next) = (first + i * 2, first + (i + 1) % count * 2);
            mesh.AddTriangle(left, left + 1, next);
            mesh.AddTriangle(next, left + 1, next + 1);
        }
    }

    private bool AreSame(Vector2 one, Vector2 other) => Vector2.DistanceSquared(one, other) <= _equalPointDiffError * _equalPointDiffError;

    private readonly record struct Edge(Vector2 Start, Vector2 End);
}
