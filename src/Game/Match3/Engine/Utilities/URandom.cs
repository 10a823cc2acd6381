namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// A seeded generator. Without a key its numbers follow one another; with a key the number depends on
/// the seed and the key alone, and the sequence is left as it is.
/// </summary>
public sealed class URandom(int seed)
{
    private const int m = 325648;
    private const int c = 270312;
    private const int a = 123856;

    public static readonly URandom main = new();

    private int last = seed;

    public URandom() : this(Randomness.Game.Range(int.MinValue, int.MaxValue))
    {
    }

    public int Seed { get; } = seed;

    public static int GetCode(string key)
    {
        // The runtime's own hash of a text differs from run to run.
        var hash = 2166136261;
        foreach (var character in key)
            hash = unchecked((hash ^ character) * 16777619);
        float remainder = unchecked((int)hash) % 9651348;
        return (int)((double)(remainder * remainder * remainder) % 7645289.0);
    }

    /// <summary>A number from 0 up to but without 1.</summary>
    public float Value(string? key = null) => Math.Abs((float)Advance(NextState(key)) % m / m);

    public bool Chance(float probability, string? key = null) => Value(key) < probability;

    public float Range(float min, float max, string? key = null) =>
        Math.Min(min, max) + Math.Abs(max - min) * Value(key);

    /// <summary>A whole number between the bounds, both included.</summary>
    public int Range(int min, int max, string? key = null)
    {
        var lowest = Math.Min(min, max);
        var count = (long)Math.Max(min, max) - lowest + 1;
        return (int)(lowest + (long)(count * (double)Value(key)));
    }

    public float Range(FloatRange range, string? key = null) => Range(range.min, range.max, key);

    public int Range(IntRange range, string? key = null) => Range(range.min, range.max, key);

    public int GetSeed(string? key = null) => Advance(NextState(key)) % m;

    public URandom NewRandom(string? key = null) => new(GetSeed(key));

    private static int Advance(int state) => unchecked(a * state + c);

    private int NextState(string? key) =>
        string.IsNullOrEmpty(key) ? last = Advance(last) % m : unchecked(Seed + GetCode(key));
}
