namespace Engine;

internal static class Enlargement
{
    /// <summary>Up to here nobody sees a difference.</summary>
    private const float Least = 1.15f;

    /// <summary>What is smaller in the picture and drawn large has one colour, such as the middle of a frame.</summary>
    private const float LeastTexels = 16;

    private static readonly Vector2 ReferenceSize = new(720, 1280);

    /// <summary>Whether the window is so large that it shows most pictures larger than the reference size.</summary>
    public static bool IsUsual => Math.Min(Screen.Size.X / ReferenceSize.X, Screen.Size.Y / ReferenceSize.Y) > Least;

    /// <summary>Whether any of the triangles shows its part of the picture larger than the reference size, in every direction.</summary>
    public static bool Shows(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<uint> indices, in Matrix4x4 projection, Vector2 viewSize)
    {
        // Pictures are stored at twice that size.
        var texels = new Vector2(texture.Width, texture.Height) / 2;
        var right = new Vector2(projection.M11, projection.M12) * viewSize / 2;
        var up = new Vector2(projection.M21, projection.M22) * viewSize / 2;
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            ref readonly var a = ref vertices[(int)indices[i]];
            ref readonly var b = ref vertices[(int)indices[i + 1]];
            ref readonly var c = ref vertices[(int)indices[i + 2]];
            if (IsEnlarged(a, b) && IsEnlarged(b, c) && IsEnlarged(c, a))
                return true;
        }
        return false;

        bool IsEnlarged(in Vertex from, in Vertex to)
        {
            var way = to.Position - from.Position;
            var drawn = ((to.TextureAt - from.TextureAt) * texels).LengthSquared();
            return drawn >= LeastTexels * LeastTexels && (way.X * right + way.Y * up).LengthSquared() > drawn * Least * Least;
        }
    }
}
