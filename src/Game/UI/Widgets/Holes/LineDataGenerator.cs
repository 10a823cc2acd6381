namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Turns a line into triangles, one rectangle for each piece, cut obliquely where two meet.</summary>
public static class LineDataGenerator
{
    private static readonly int[] PieceTriangles = [0, 1, 2, 2, 3, 0];

    public static LineVertex[] CreateLineSegment(Vector2 start, Vector2 end, UVType uvType, LineStyle style, float lineSize)
    {
        var normal = Normalize(new Vector2(start.Y - end.Y, end.X - start.X));
        var left = style == LineStyle.BottomSide ? Vector2.Zero : normal * lineSize / 2;
        var right = style == LineStyle.TopSide ? Vector2.Zero : normal * lineSize / 2;
        var (from, to) = uvType switch
        {
            UVType.Start => (0f, 0.5f),
            UVType.End => (0.5f, 1f),
            UVType.Full => (0f, 1f),
            _ => (0.5f, 0.5f),
        };
        return
        [
            new(start - right, new Vector2(from, 0)),
            new(start + left, new Vector2(from, 1)),
            new(end + left, new Vector2(to, 1)),
            new(end - right, new Vector2(to, 0)),
        ];
    }

    public static MeshData GenerateMeshData(LineBuildingData data)
    {
        var pieces = CreatePieces(data);
        for (var i = 0; i < pieces.Count; i++)
            if (i + 1 < pieces.Count)
                Join(pieces[i], pieces[i + 1], data);
            else if (data.Loop)
                Join(pieces[i], pieces[0], data);
        var corners = pieces.SelectMany(piece => piece).ToArray();
        var colors = new Color[corners.Length];
        Array.Fill(colors, data.VertexColor);
        return new MeshData(
            Array.ConvertAll(corners, corner => new Vector3(corner.Position, 0)),
            Array.ConvertAll(corners, corner => corner.Uv),
            [.. Enumerable.Range(0, pieces.Count).SelectMany(piece => PieceTriangles.Select(corner => piece * 4 + corner))],
            colors);
    }

    private static List<LineVertex[]> CreatePieces(LineBuildingData data)
    {
        var points = data.Points;
        var pieces = new List<LineVertex[]>();
        for (var i = 1; i < points.Length; i++)
            pieces.Add(CreateLineSegment(points[i - 1], points[i], data.UvType, data.Style, data.LineSize));
        if (data.Loop && points.Length > 0)
            pieces.Add(CreateLineSegment(points[^1], points[0], data.UvType, data.Style, data.LineSize));
        return pieces;
    }

    /// <summary>Moves the corners at which two pieces meet to the point where their edges cross.</summary>
    private static void Join(LineVertex[] current, LineVertex[] next, LineBuildingData data)
    {
        var back = current[1].Position - current[2].Position;
        var ahead = next[2].Position - next[1].Position;
        var lengths = back.LengthSquared() * ahead.LengthSquared();
        var angle = lengths < 1e-30f ? 0 : MathF.Acos(Math.Clamp(Vector2.Dot(back, ahead) / MathF.Sqrt(lengths), -1, 1));
        // The edges of a line that turns straight back never cross.
        var distance = angle < 1e-4f ? 0 : data.LineSize / (2 * MathF.Tan(angle / 2));
        var a = Normalize(back);
        var b = Normalize(ahead);
        var shift = a * distance * (a.X * b.Y - a.Y * b.X < 0 ? -1 : 1);
        if (data.Style != LineStyle.BottomSide)
        {
            current[2].Position -= shift;
            next[1].Position = current[2].Position;
        }
        if (data.Style != LineStyle.TopSide)
        {
            current[3].Position += shift;
            next[0].Position = current[3].Position;
        }
    }

    private static Vector2 Normalize(Vector2 vector) => vector.Length() <= 1e-5f ? Vector2.Zero : Vector2.Normalize(vector);
}
