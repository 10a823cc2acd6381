namespace Orvat.DeveVudodad.City.Impl;

/// <summary>The outline of some ground, or of a hole in it.</summary>
public sealed record SubMesh
{
    public Vector2[] VertexPoints { get; init; } = [];

    public bool IsHole { get; init; }
}

/// <summary>Gives the mesh beside it the shape of its outlines.</summary>
public sealed class PlaneMeshGenerator : Component
{
    [Authored]
    public List<SubMesh> SubMeshes { get; private set; } = [];

    protected override void OnWake()
    {
        var mesh = SceneObject.RequireComponent<MeshRenderer>().Mesh;
        foreach (var triangle in PiercedShape.Triangulate(Outlines(areHoles: false), Outlines(areHoles: true)))
        {
            var first = mesh.Vertices.Count;
            foreach (var corner in triangle)
                mesh.Vertices.Add(new Vertex(new Vector3(corner, 0), default, Color.White.ToRgba()));
            mesh.AddTriangle(first, first + 1, first + 2);
        }
    }

    private IEnumerable<Vector2[]> Outlines(bool areHoles) => SubMeshes.Where(outline => outline.IsHole == areHoles).Select(outline => outline.VertexPoints);
}
