/*
 * Keeps two mutable int bounds in the order given and derives the ordered view from them on each
 * call. Membership, Count and enumeration go through Min and Max, so (5,2) yields 2, 3, 4, 5. Lerp
 * and ToString use the raw order instead.
 */
using System.Collections;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The whole numbers between two bounds, both included. The bounds may be given in either order.</summary>
public sealed partial class IntRange(int min, int max) : IEnumerable<int>
{
    public int min = min;
    public int max = max;

    public int Min => Math.Min(min, max);
    public int Max => Math.Max(min, max);
    public int Interval => Max - Min;
    public int Count => Interval + 1;

    public static implicit operator IntRange(int value) => new(value, value);

    /// <summary>Reads the first "(min,max)" of a text.</summary>
    public static IntRange Parse(string raw)
    {
        // The pattern takes digits alone, without signs or spaces; a number too large for int
        // fails in TryParse and ends in the same exception.
        var match = Pattern().Match(raw);
        if (match.Success
            && int.TryParse(match.Groups["min"].ValueSpan, CultureInfo.InvariantCulture, out var min)
            && int.TryParse(match.Groups["max"].ValueSpan, CultureInfo.InvariantCulture, out var max))
            return new IntRange(min, max);
        throw new FormatException($"Can't to parse \"{raw}\" to IntRange format. It must have next format: (int,int)");
    }

    public bool IsInRange(int value) => Min <= value && value <= Max;

    /// <summary>Runs from the first bound given to the second.</summary>
    public int Lerp(float t) => (int)MathF.Round(min + Math.Clamp(t, 0, 1) * ((float)max - min));

    public IntRange GetClone() => new(min, max);

    public IEnumerator<int> GetEnumerator() => Enumerable.Range(Min, Count).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({min},{max})");

    [GeneratedRegex(@"\((?<min>\d+)\,(?<max>\d+)\)")]
    private static partial Regex Pattern();
}
