namespace Orvat.DeveVudodad.City.Impl;

/// <summary>The outline of some ground, or of a hole in it.</summary>
public sealed record SubMesh
{
    public Vector2[] VertexPoints { get; init; } = [];

    public bool IsHole { get; init; }

    public Vector2 GetCenteredPosition() => VertexPoints.Length == 0 ? default : VertexPoints.Aggregate((sum, point) => sum + point) / VertexPoints.Length;
}

/// <summary>What the mesh beside it is made from.</summary>
public sealed class GeneratedMeshInfo : Component
{
    [Authored]
    public List<SubMesh> SubMeshes { get; private set; } = [];

    public Mesh Mesh => SceneObject.RequireComponent<MeshRenderer>().Mesh;
}

/// <summary>Gives several meshes the shapes of their outlines.</summary>
public sealed class PlaneMeshGenerator : Component
{
    [Authored] private bool _flipMeshNormals = false;
    [Authored] private bool _twoSidedMesh = false;

    private GeneratedMeshInfo? _currentEditableMesh;

    public event Action? OnCurrentEditableMeshChanged;

    [Authored]
    public List<GeneratedMeshInfo> EditableMeshes { get; private set; } = [];

    public GeneratedMeshInfo? CurrentEditableMesh
    {
        get => _currentEditableMesh;
        set
        {
            _currentEditableMesh = value;
            OnCurrentEditableMeshChanged?.Invoke();
        }
    }

    public void SetGeneratedMesh(GeneratedMeshInfo mesh)
    {
        EditableMeshes.Add(mesh);
        CurrentEditableMesh = mesh;
    }

    /// <summary>Builds the current mesh anew from its outlines.</summary>
    public void UpdateMesh()
    {
        if (_currentEditableMesh is not { } info)
            return;
        var mesh = info.Mesh;
        mesh.Clear();
        foreach (var triangle in PiercedShape.Triangulate(Outlines(info, areHoles: false), Outlines(info, areHoles: true)))
            AddTriangle(mesh, triangle);
    }

    protected override void OnWake()
    {
        foreach (var mesh in EditableMeshes)
        {
            CurrentEditableMesh = mesh;
            UpdateMesh();
        }
    }

    private void AddTriangle(Mesh mesh, Vector2[] corners)
    {
        var first = mesh.Vertices.Count;
        foreach (var corner in corners)
            mesh.Vertices.Add(new Vertex(new Vector3(corner, 0), default, Color.White.ToRgba()));
        // All triangles turn the same way, so that what two of them share can be told from the rim.
        var (along, across) = (corners[1] - corners[0], corners[2] - corners[0]);
        var isFlipped = along.X * across.Y < along.Y * across.X != _flipMeshNormals;
        Add(isFlipped);
        if (_twoSidedMesh)
            Add(!isFlipped);

        void Add(bool isReversed) => mesh.AddTriangle(first, first + (isReversed ? 2 : 1), first + (isReversed ? 1 : 2));
    }

    private static IEnumerable<Vector2[]> Outlines(GeneratedMeshInfo info, bool areHoles) =>
        info.SubMeshes.Where(outline => outline.IsHole == areHoles && outline.VertexPoints.Length > 2).Select(outline => outline.VertexPoints);
}
