namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A line to be drawn.</summary>
/// <param name="Loop">Whether it leads back to its first point.</param>
public readonly record struct LineBuildingData(bool Loop, float LineSize, Vector2[] Points, Color VertexColor, LineStyle Style, UVType UvType);

/// <summary>On which side of its points a line is drawn, as one follows them.</summary>
public enum LineStyle
{
    /// <summary>Half on each side.</summary>
    Full = 0,

    /// <summary>On the left.</summary>
    TopSide = 1,

    /// <summary>On the right.</summary>
    BottomSide = 2,
}

/// <summary>A corner of a piece of a line.</summary>
public record struct LineVertex(Vector2 Position, Vector2 Uv);

/// <summary>The triangles of a line: four corners for each piece.</summary>
public sealed record MeshData(Vector3[] Vertices, Vector2[] Uvs, int[] Triangles, Color[] Colors);

/// <summary>Which part of the stroke's picture each piece of a line shows.</summary>
public enum UVType
{
    Start = 0,
    Middle = 1,
    End = 2,
    Full = 3,
}
