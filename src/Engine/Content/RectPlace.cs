namespace Engine;

/// <summary>The short words with which content places a rectangle in its parent.</summary>
internal static class RectPlace
{
    /// <summary>
    /// Reads "left", "right", "wide", "top", "bottom", "tall", "center", "fill", two of them together ("wide top"),
    /// or the four numbers of both anchors. What is not said lies in the middle.
    /// </summary>
    public static (Vector2 Min, Vector2 Max) ParseAnchors(string text)
    {
        if (text.Length > 0 && !char.IsAsciiLetter(text[0]))
        {
            var numbers = PlainText.Numbers(text, 4);
            return (new Vector2(numbers[0], numbers[1]), new Vector2(numbers[2], numbers[3]));
        }
        var min = new Vector2(0.5f);
        var max = min;
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left": min.X = max.X = 0; break;
                case "right": min.X = max.X = 1; break;
                case "wide": (min.X, max.X) = (0, 1); break;
                case "bottom": min.Y = max.Y = 0; break;
                case "top": min.Y = max.Y = 1; break;
                case "tall": (min.Y, max.Y) = (0, 1); break;
                case "fill": (min, max) = (Vector2.Zero, Vector2.One); break;
                case "center": break;
                default: throw new FormatException($"'{word}' is none of left, right, wide, top, bottom, tall, fill, center");
            }
        return (min, max);
    }

    public static Vector2 ParsePivot(string text)
    {
        if (text.Length > 0 && !char.IsAsciiLetter(text[0]))
            return new Vector2(PlainText.Numbers(text, 2));
        var (min, max) = ParseAnchors(text);
        return min == max ? min : throw new FormatException($"'{text}' is no point");
    }
}
