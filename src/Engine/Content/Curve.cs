/*
 * Holds keys sorted by time and computes the value between two of them as a cubic Hermite curve,
 * shaped by the slope leaving the earlier key and the slope entering the later one. Parse reads
 * the text form and expresses its linear and step modes purely through slopes, so At needs no
 * mode: an infinite slope tells it to hold the earlier value.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// A value over time through keys with slopes. As text: <c>"0 0; 0.5 1; 1 0"</c> (time and value, flat at each key),
/// with slopes <c>"0 0 0 2; 1 1 0 0"</c> (in and out), or <c>"linear 0 0; 1 1"</c> and <c>"step 0 0; 1 1"</c>.
/// </summary>
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    /// <summary>
    /// Copies the keys, so later changes to the caller's array have no effect. Equal times are
    /// allowed and make a jump.
    /// </summary>
    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        _keys = keys.ToArray();
        for (var i = 1; i < _keys.Length; i++)
            if (_keys[i].Time < _keys[i - 1].Time)
                throw new ArgumentException("the keys of a curve must come in the order of their times");
    }

    public static Curve Linear { get; } = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public static Curve EaseInOut { get; } = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public ReadOnlySpan<CurveKey> Keys => _keys;

    /// <summary>How long the curve is, when it begins at 0.</summary>
    public float LastTime => _keys.Length == 0 ? 0 : _keys[^1].Time;

    public static Curve Parse(string text)
    {
        var keysText = text.AsSpan().Trim();
        var isLinear = TakeWord(ref keysText, "linear");
        var isStep = !isLinear && TakeWord(ref keysText, "step");
        var keys = new List<CurveKey>();
        foreach (var part in keysText.ToString().Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var numbers = part.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length is not (2 or 4))
                throw new FormatException($"'{part}' is no curve key: write time and value, or time, value and both slopes");
            // In step mode the infinite slopes replace even those written in the text.
            var slopeIn = isStep ? float.PositiveInfinity : numbers.Length == 4 ? Number(numbers[2]) : 0;
            var slopeOut = isStep ? float.PositiveInfinity : numbers.Length == 4 ? Number(numbers[3]) : 0;
            keys.Add(new CurveKey(Number(numbers[0]), Number(numbers[1]), slopeIn, slopeOut));
        }
        // Each pair of neighbours shares the slope of the line between them: "linear 0 0; 2 1"
        // gives 0.5. Keys of equal time divide by zero, but At never interpolates between such a
        // pair.
        for (var i = 1; isLinear && i < keys.Count; i++)
        {
            var slope = (keys[i].Value - keys[i - 1].Value) / (keys[i].Time - keys[i - 1].Time);
            keys[i - 1] = keys[i - 1] with { SlopeOut = slope };
            keys[i] = keys[i] with { SlopeIn = slope };
        }
        return new Curve(keys.ToArray());
    }

    /// <summary>The value at a time; before the first key and after the last one theirs.</summary>
    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0;
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        // Finds the first key later than time, so the segment has a length above zero. Of keys
        // with equal times the last one counts, except at the start of the curve, where the first
        // has already answered.
        var next = 1;
        while (next < _keys.Length && _keys[next].Time <= time)
            next++;
        if (next == _keys.Length)
            return _keys[^1].Value;

        ref readonly var from = ref _keys[next - 1];
        ref readonly var to = ref _keys[next];
        if (float.IsInfinity(from.SlopeOut) || float.IsInfinity(to.SlopeIn))
            return from.Value;
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var t2 = t * t;
        var t3 = t2 * t;
        // Slopes are per unit of time while t runs from 0 to 1, hence the factor length. With flat
        // keys "0 0; 1 1", time 0.25 gives 3 * 0.0625 - 2 * 0.015625 = 0.15625.
        return (2 * t3 - 3 * t2 + 1) * from.Value
            + (t3 - 2 * t2 + t) * length * from.SlopeOut
            + (3 * t2 - 2 * t3) * to.Value
            + (t3 - t2) * length * to.SlopeIn;
    }

    private static bool TakeWord(ref ReadOnlySpan<char> text, string word)
    {
        if (!text.StartsWith(word))
            return false;
        text = text[word.Length..];
        return true;
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal separator on every computer.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
