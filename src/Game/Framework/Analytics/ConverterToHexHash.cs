using System.Globalization;

namespace Orvat.Framework.Analytics;

/// <summary>Short names for large values. Those that were sent are compared with later ones, so the same number has the same name for ever.</summary>
public static class ConverterToHexHash
{
    public static string ToHexHash(int number)
    {
        Span<uint> halves = [5381, 5381];
        var text = number.ToString(CultureInfo.InvariantCulture);
        for (var i = 0; i < text.Length; i++)
            halves[i % 2] = (halves[i % 2] * 33) ^ text[i];
        return (halves[0] + (halves[1] * 1566083941)).ToString("x", CultureInfo.InvariantCulture);
    }
}
