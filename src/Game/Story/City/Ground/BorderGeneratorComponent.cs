namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Makes the mesh beside it a line along all outlines of some ground.</summary>
public sealed class BorderGeneratorComponent : Component
{
    [Authored] private PlaneMeshGenerator _ground = null!;
    [Authored] private float _lineWidth = 0.1f;

    protected override void OnWake()
    {
        var mesh = SceneObject.RequireComponent<MeshRenderer>().Mesh;
        foreach (var outline in _ground.SubMeshes)
            AddLine(mesh, outline.VertexPoints);
    }

    private void AddLine(Mesh mesh, Vector2[] corners)
    {
        var first = mesh.Vertices.Count;
        var count = corners.Length;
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
}
