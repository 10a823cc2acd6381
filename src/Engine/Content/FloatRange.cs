using System.Globalization;

namespace Engine;

/// <summary>All values from one to another. As text: <c>"0.5 2"</c>, or one number for a fixed value.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static FloatRange Parse(string text)
    {
        var numbers = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (numbers.Length is not (1 or 2))
            throw new FormatException($"'{text}' is no range: write the lowest and the highest value");
        return new FloatRange(
            float.Parse(numbers[0], CultureInfo.InvariantCulture),
            float.Parse(numbers[^1], CultureInfo.InvariantCulture));
    }

    public float At(float share) => Min + (Max - Min) * share;
}
