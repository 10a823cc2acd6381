using System.Globalization;

namespace Orvat.Framework.OrvatTween;

/// <summary>How long something takes, and how long it waits before; in seconds. As text: "0.3" or "0.3 after 0.1".</summary>
public readonly record struct Duration(float Seconds, float Delay = 0)
{
    public static Duration Parse(string text)
    {
        var parts = text.Split("after", StringSplitOptions.TrimEntries);
        if (parts.Length > 2)
            throw new FormatException($"'{text}' is no duration: write '0.3' or '0.3 after 0.1'");
        return new Duration(Number(parts[0]), parts.Length > 1 ? Number(parts[1]) : 0);
    }

    internal static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{text}' is no number");
}

/// <summary>A shared duration.</summary>
public abstract class DurationReference : ValueReferenceBase
{
    public Duration Duration { get; set; }
}

/// <summary>A shared delay in seconds.</summary>
public abstract class DelayReference : ValueReferenceBase
{
    public float Delay { get; set; }
}
