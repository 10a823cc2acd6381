/*
 * Holds two float bounds with a flag each for whether the bound itself belongs, and converts them
 * to and from text. Parse tries the range pattern first and falls back to a single number, with
 * Number supplying a default for what is missing. The bounds are public and stay in the order
 * given: Min, Max and Interval accept either order, Lerp follows the direction, and IsInRange
 * needs min not above max.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The numbers between two bounds, each of which belongs to the range or not.</summary>
public sealed partial class FloatRange
{
    public const string INCLUDE_MIN_STRING = "[";
    public const string EXCLUDE_MIN_STRING = "(";
    public const string INCLUDE_MAX_STRING = "]";
    public const string EXCLUDE_MAX_STRING = ")";
    public const string RANGE_STRING = " .. ";

    public float min;
    public float max;

    [Authored] private bool _isMinIncluded = true;
    [Authored] private bool _isMaxIncluded = true;

    public FloatRange()
    {
    }

    public FloatRange(float oneValue) : this(oneValue, oneValue)
    {
    }

    public FloatRange(float min, float max, bool isMinIncluded = true, bool isMaxIncluded = true)
    {
        this.min = min;
        this.max = max;
        _isMinIncluded = isMinIncluded;
        _isMaxIncluded = isMaxIncluded;
    }

    public float Min => Math.Min(min, max);
    public float Max => Math.Max(min, max);
    public float Interval => Math.Abs(max - min);

    public static implicit operator FloatRange(float value) => new(value);

    /// <summary>Reads "[1 .. 5)", where every part but the dots may be missing, or a single number. Anything else is 0.</summary>
    public static FloatRange Parse(string raw)
    {
        var range = RangePattern().Match(raw);
        var read = range.Success ? range : OneValuePattern().Match(raw);
        // Neither pattern is anchored, so a match may cover just part of the text; the shorter
        // length reveals it. "-5 .. 5" is read as "5 .. 5" and logged.
        if (read.Length < raw.Trim().Length)
            Log.Warning($"Only '{read.Value}' is read of the range '{raw}'. Write it like '1 .. 5', without signs");
        if (!range.Success)
            return new FloatRange(Number(read.Groups["value"], 0));
        // A missing bound becomes the float limit on its side and a missing bracket counts as
        // included, so "3 .." runs from 3 to float.MaxValue.
        return new FloatRange(
            Number(range.Groups["min"], float.MinValue),
            Number(range.Groups["max"], float.MaxValue),
            range.Groups["include_min"].Value != EXCLUDE_MIN_STRING,
            range.Groups["include_max"].Value != EXCLUDE_MAX_STRING);
    }

    public bool IsInRange(float value)
    {
        if (min > max)
        {
            Log.Exception(new InvalidOperationException("#FloatRange# Unable to check IsInRange because min is more than max"));
            return false;
        }
        // With equal bounds, both must be included for the value to pass: "[3 .. 3]" holds 3, "(3
        // .. 3]" holds nothing.
        return (_isMinIncluded ? min <= value : min < value) && (_isMaxIncluded ? value <= max : value < max);
    }

    /// <summary>Runs from the first bound given to the second.</summary>
    public float Lerp(float t) => min + Math.Clamp(t, 0, 1) * (max - min);

    public FloatRange GetClone() => (FloatRange)MemberwiseClone();

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"{(_isMinIncluded ? INCLUDE_MIN_STRING : EXCLUDE_MIN_STRING)}{min}{RANGE_STRING}{max}{(_isMaxIncluded ? INCLUDE_MAX_STRING : EXCLUDE_MAX_STRING)}");

    /// <summary>
    /// An unmatched group has an empty span, which fails to parse just as "1.2.3" does, and both
    /// give the fallback.
    /// </summary>
    private static float Number(Group group, float otherwise) =>
        float.TryParse(group.ValueSpan, CultureInfo.InvariantCulture, out var number) ? number : otherwise;

    [GeneratedRegex(@"(?<include_min>[\[\(])?\s*(?<min>[0-9.]+)?\s*\.\.\s*(?<max>[0-9.]+)?\s*(?<include_max>[\]\)])?")]
    private static partial Regex RangePattern();

    [GeneratedRegex(@"\s*(?<value>[0-9.]+)?\s*")]
    private static partial Regex OneValuePattern();
}
