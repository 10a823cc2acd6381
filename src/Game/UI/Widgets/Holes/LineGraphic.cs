using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lines over the graphic beside it, with a material of their own.</summary>
public sealed class LineGraphic : Graphic
{
    private readonly List<MeshData> _lines = [];

    public override Texture? Texture => null;

    public void SetLines(IEnumerable<LineBuildingData> lines)
    {
        _lines.Clear();
        _lines.AddRange(lines.Select(LineDataGenerator.GenerateMeshData));
        MarkStale();
    }

    protected override void OnWake()
    {
        base.OnWake();
        IsRaycastTarget = false;
    }

    protected override void Fill(Mesh mesh)
    {
        foreach (var line in _lines)
        {
            var first = mesh.Vertices.Count;
            for (var i = 0; i < line.Vertices.Length; i++)
                mesh.Vertices.Add(new Vertex(line.Vertices[i], line.Uvs[i], line.Colors[i].ToRgba()));
            for (var i = 0; i < line.Triangles.Length; i += 3)
                mesh.AddTriangle(first + line.Triangles[i], first + line.Triangles[i + 1], first + line.Triangles[i + 2]);
        }
    }
}
