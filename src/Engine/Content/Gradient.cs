/*
 * Holds colours at rising places and blends between the two neighbours of the place asked for.
 * Parse builds the keys from text and checks their order; the constructor takes them as they come,
 * so callers in code must sort them.
 */
using System.Globalization;

namespace Engine;

/// <summary>A row of colours that run into each other, from 0 to 1. As text: <c>"0 #ff8800; 0.7 #ffffff; 1 #ffffff00"</c>.</summary>
public sealed class Gradient
{
    private readonly GradientKey[] _keys;

    public Gradient(params ReadOnlySpan<GradientKey> keys) => _keys = keys.ToArray();

    public ReadOnlySpan<GradientKey> Keys => _keys;

    public static Gradient Parse(string text)
    {
        var keys = new List<GradientKey>();
        foreach (var part in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // Without a blank, space is -1: the place is 0 and the slice below takes the whole
            // part as the colour.
            var space = part.IndexOf(' ');
            // A single colour needs no place.
            var at = space < 0 ? 0 : float.Parse(part.AsSpan(0, space), CultureInfo.InvariantCulture);
            // Equal places are allowed and make a hard edge.
            if (keys.Count > 0 && at < keys[^1].At)
                throw new FormatException("the colours of a gradient must come in the order of their places");
            keys.Add(new GradientKey(at, Color.Parse(part[(space + 1)..].Trim())));
        }
        return new Gradient(keys.ToArray());
    }

    public Color At(float share)
    {
        if (_keys.Length == 0)
            return Color.White;
        if (share <= _keys[0].At)
            return _keys[0].Color;
        for (var i = 1; i < _keys.Length; i++)
        {
            // Moving on at equality lets the later of two equal places win and keeps the divisor
            // below above 0. With keys at 0.7 and 1, a share of 0.85 blends them by half.
            if (share >= _keys[i].At)
                continue;
            var from = _keys[i - 1];
            return Color.Lerp(from.Color, _keys[i].Color, (share - from.At) / (_keys[i].At - from.At));
        }
        return _keys[^1].Color;
    }
}
