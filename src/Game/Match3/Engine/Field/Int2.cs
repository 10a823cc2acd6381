/*
 * Gives cells of the field integer arithmetic, distances, ordering, and conversion to vectors and
 * text. The value can't be changed, so operations answer a new one. Parse reads what ToString
 * writes.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A cell of the field: x counts columns to the right, y rows upwards.</summary>
public readonly partial record struct Int2(int x, int y) : IComparable<Int2>
{
    public static readonly Int2 Zero = new(0, 0);
    public static readonly Int2 Right = new(1, 0);
    public static readonly Int2 Up = new(0, 1);
    public static readonly Int2 Left = new(-1, 0);
    public static readonly Int2 Down = new(0, -1);
    public static readonly Int2 DownLeft = new(-1, -1);
    public static readonly Int2 One = new(1, 1);

    /// <summary>Stands for no cell.</summary>
    public static readonly Int2 Undefined = new(int.MinValue, int.MinValue);

    // The diagonal of 1 to 4 cells, rounded as the levels were designed with it.
    private static readonly float[] DiagonalRadii = [1.42f, 2.83f, 4.24f, 5.66f];

    public Int2(Int2 other) : this(other.x, other.y)
    {
    }

    public static Int2 operator +(Int2 a, Int2 b) => new(a.x + b.x, a.y + b.y);
    public static Int2 operator -(Int2 a, Int2 b) => new(a.x - b.x, a.y - b.y);
    public static Int2 operator -(Int2 a) => new(-a.x, -a.y);
    public static Int2 operator *(Int2 a, int factor) => new(a.x * factor, a.y * factor);
    public static Int2 operator *(int factor, Int2 a) => a * factor;
    public static explicit operator Vector2(Int2 a) => a.ToVector2();

    /// <summary>How far a square of cells around one reaches, measured to its corners when the diagonals belong to it.</summary>
    public static float GetFloatRadius(int radius, bool withDiagonalCoords) => withDiagonalCoords
        ? radius is >= 1 and <= 4 ? DiagonalRadii[radius - 1] : MathF.Sqrt(2f * radius * radius)
        : radius;

    /// <summary>Reads the first "(x, y)" of a text.</summary>
    public static Int2 Parse(string raw)
    {
        // The pattern isn't anchored, so text around the cell is ignored: "Slot (3, -2) x" gives
        // (3, -2).
        var match = Pattern().Match(raw);
        // Digits can match the pattern and still be too large for an int; that ends in the same
        // exception as no match.
        if (match.Success
            && int.TryParse(match.Groups["x"].ValueSpan, CultureInfo.InvariantCulture, out var x)
            && int.TryParse(match.Groups["y"].ValueSpan, CultureInfo.InvariantCulture, out var y))
            return new Int2(x, y);
        throw new FormatException($"Can't to parse \"{raw}\" to int2 format. It must have next format: (int,int)");
    }

    public Int2 GetClone() => this;

    /// <summary>
    /// Swaps the coordinates: (2, 5) becomes (5, 2).
    /// </summary>
    public Int2 XtoY() => new(y, x);

    /// <summary>
    /// Steps needed without diagonals: from (0, 0) to (3, 2) it is 5.
    /// </summary>
    public int FourSideDistanceTo(Int2 destination) => Math.Abs(x - destination.x) + Math.Abs(y - destination.y);

    /// <summary>
    /// Steps needed when a diagonal one counts as one: from (0, 0) to (3, 2) it is 3.
    /// </summary>
    public int EightSideDistanceTo(Int2 destination) => Math.Max(Math.Abs(x - destination.x), Math.Abs(y - destination.y));

    /// <summary>
    /// Saves the root, so it has to be compared with a squared distance: from (0, 0) to (3, 2) it
    /// is 13.
    /// </summary>
    public int SqrDistanceTo(Int2 destination)
    {
        var offset = this - destination;
        return offset.x * offset.x + offset.y * offset.y;
    }

    /// <summary>
    /// The edge belongs to the radius. With radius 1, (1, 1) is reached from (0, 0) only if
    /// diagonals count, as its distance is then 1 and otherwise 2.
    /// </summary>
    public bool IsInRadius(Int2 destination, int radius, bool isDiagonalBlocksInRadius) =>
        (isDiagonalBlocksInRadius ? EightSideDistanceTo(destination) : FourSideDistanceTo(destination)) <= radius;

    /// <summary>
    /// All four bounds are inclusive, and a minimum above its maximum lets nothing in.
    /// </summary>
    public bool IsItHit(int min_x, int min_y, int max_x, int max_y) =>
        min_x <= x && x <= max_x && min_y <= y && y <= max_y;

    public Vector2 ToVector2() => new(x, y);

    public (int x, int y) ToVector2Int() => (x, y);

    public Vector3 ToVector(Asix2 plane = Asix2.XY, bool inverse = false)
    {
        var vector = ToVector3Int(plane, inverse);
        return new Vector3(vector.x, vector.y, vector.z);
    }

    /// <summary>
    /// The swap comes before the plane is applied: (2, 5) on XZ gives (2, 0, 5), and inverted (5,
    /// 0, 2). An unknown plane gives zeros.
    /// </summary>
    public (int x, int y, int z) ToVector3Int(Asix2 plane = Asix2.XY, bool inverse = false)
    {
        var (first, second) = inverse ? (y, x) : (x, y);
        return plane switch
        {
            Asix2.XY => (first, second, 0),
            Asix2.XZ => (first, 0, second),
            Asix2.YZ => (0, first, second),
            _ => default,
        };
    }

    /// <summary>Row by row from below; <see cref="Undefined"/> comes before every cell.</summary>
    public int CompareTo(Int2 other) => y != other.y ? y.CompareTo(other.y) : x.CompareTo(other.x);

    /// <summary>
    /// Has to agree with the record's equality over x and y. Different cells may share a hash, as
    /// (1, 2) and (2, 1) both give 3.
    /// </summary>
    public override int GetHashCode() => x ^ y;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x}, {y})");

    /// <summary>
    /// Signs and white space after the comma are allowed, but no other space inside the brackets.
    /// </summary>
    [GeneratedRegex(@"\((?<x>-?\d+)\,\s*(?<y>-?\d+)\)")]
    private static partial Regex Pattern();
}
