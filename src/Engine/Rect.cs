/*
 * Keeps an area as a corner and a size; its left and lower edges belong to it, its right and upper
 * ones don't.
 */
namespace Engine;

/// <summary>A rectangle with y upwards: (X, Y) is its lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y)
    {
    }

    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.X < X + Width && point.Y >= Y && point.Y < Y + Height;

    /// <summary>
    /// Strict, so a shared edge is no overlap: spans 0 to 1 and 1 to 2 fail at 1 &lt; 1.
    /// </summary>
    public bool Overlaps(Rect other) =>
        other.X < X + Width && X < other.X + other.Width && other.Y < Y + Height && Y < other.Y + other.Height;

    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min, max - min);
}
