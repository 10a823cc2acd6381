using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An outline: a ring of copies behind the picture.</summary>
public sealed class UIOutline2 : Shadow
{
    private static readonly Dictionary<int, Vector2[]> Directions = [];

    [Authored] private float outlineSize = 0.1f;
    [Authored] private int sides = 9;

    public override void Apply(Graphic graphic, Mesh mesh)
    {
        if (!Directions.TryGetValue(sides, out var directions))
            Directions[sides] = directions = [.. Enumerable.Range(0, sides).Select(i => new Vector2(MathF.Cos(i * MathF.Tau / sides), MathF.Sin(i * MathF.Tau / sides)))];
        var (corners, indices) = (mesh.Vertices.Count, mesh.Triangles.Count);
        foreach (var direction in directions)
            AddCopy(mesh, corners, indices, EffectDistance + direction * outlineSize);
    }
}
