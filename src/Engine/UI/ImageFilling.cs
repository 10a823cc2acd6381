namespace Engine.UI;

/// <summary>Adds rectangles to a mesh, cut to the part of the image that is shown.</summary>
internal readonly struct ImageFilling(Mesh mesh, Color color, FillMethod method, float amount, bool isReversed, Rect whole)
{
    private readonly record struct Corner(Vector2 At, Vector2 Texture);

    public void Add(Rect at, Rect texture)
    {
        if (method == FillMethod.None || amount >= 1)
            mesh.AddQuad(at, texture, color);
        else if (method == FillMethod.Radial)
            AddWedge(at, texture);
        else
            AddCut(at, texture);
    }

    private void AddCut(Rect at, Rect texture)
    {
        var size = whole.Size * (method == FillMethod.Horizontal ? new Vector2(amount, 1) : new Vector2(1, amount));
        var min = isReversed ? whole.Max - size : whole.Min;
        var cutMin = Vector2.Max(min, at.Min);
        var cutMax = Vector2.Min(min + size, at.Max);
        if (cutMin.X >= cutMax.X || cutMin.Y >= cutMax.Y)
            return;
        var from = (cutMin - at.Min) / at.Size;
        var to = (cutMax - at.Min) / at.Size;
        var cutTexture = new Rect(
            texture.X + texture.Width * from.X,
            texture.Y + texture.Height * (1 - to.Y),
            texture.Width * (to.X - from.X),
            texture.Height * (to.Y - from.Y));
        mesh.AddQuad(Rect.FromMinMax(cutMin, cutMax), cutTexture, color);
    }

    /// <summary>A wedge of more than half a turn is no convex shape, so it is added as two.</summary>
    private void AddWedge(Rect at, Rect texture)
    {
        var turn = amount * MathF.Tau;
        AddWedge(at, texture, 0, Math.Min(turn, MathF.PI));
        if (turn > MathF.PI)
            AddWedge(at, texture, MathF.PI, turn);
    }

    private void AddWedge(Rect at, Rect texture, float from, float to)
    {
        Span<Corner> corners = stackalloc Corner[8];
        Span<Corner> cut = stackalloc Corner[8];
        corners[0] = new(at.Min, new(texture.X, texture.Y + texture.Height));
        corners[1] = new(new(at.X, at.Y + at.Height), new(texture.X, texture.Y));
        corners[2] = new(at.Max, new(texture.X + texture.Width, texture.Y));
        corners[3] = new(new(at.X + at.Width, at.Y), new(texture.X + texture.Width, texture.Y + texture.Height));
        var count = Cut(corners[..4], cut, Inwards(from, 1));
        count = Cut(cut[..count], corners, Inwards(to, -1));
        var first = mesh.Vertices.Count;
        var rgba = color.ToRgba();
        for (var i = 0; i < count; i++)
            mesh.Vertices.Add(new Vertex(new Vector3(corners[i].At, 0), corners[i].Texture, rgba));
        for (var i = 2; i < count; i++)
            mesh.AddTriangle(first, first + i - 1, first + i);
    }

    /// <summary>Points from the ray at an angle to the side that is kept; angles run clockwise from the top.</summary>
    private Vector2 Inwards(float angle, float side)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var inwards = new Vector2(cos, -sin) * side;
        return isReversed ? inwards with { X = -inwards.X } : inwards;
    }

    /// <summary>Keeps the part of a shape on one side of a line through the middle of the image.</summary>
    private int Cut(ReadOnlySpan<Corner> shape, Span<Corner> kept, Vector2 inwards)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            var a = shape[i];
            var b = shape[(i + 1) % shape.Length];
            var depthA = Vector2.Dot(a.At - whole.Center, inwards);
            var depthB = Vector2.Dot(b.At - whole.Center, inwards);
            if (depthA >= 0)
                kept[count++] = a;
            if (depthA * depthB >= 0)
                continue;
            var share = depthA / (depthA - depthB);
            kept[count++] = new(Vector2.Lerp(a.At, b.At, share), Vector2.Lerp(a.Texture, b.Texture, share));
        }
        return count;
    }
}
