using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Reads ranges of whole numbers with commas between them, as in "..3, 7, 20..". Either end may stay open.</summary>
public static class IntRangesStringInterpreter
{
    public const string RANGES_SEPARATOR = ",";
    public const string RANGE_SIGN = "..";
    public const string PREPARED_FOR_SPLIT_RANGE_SIGN = " .. ";

    public static List<IntRange> ConvertStringToIntRanges(string? rangesString) =>
    [
        .. (rangesString ?? "").Split(RANGES_SEPARATOR)
            .Select(SplitStringToRangeElements)
            .Where(elements => elements.Count > 0)
            .Select(ConvertRangeElementsToIntRange),
    ];

    public static List<RangeElement> SplitStringToRangeElements(string rangeString)
    {
        var elements = new List<RangeElement>();
        foreach (var word in rangeString.Replace(RANGE_SIGN, PREPARED_FOR_SPLIT_RANGE_SIGN).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (RangeElement.TryParse(word, out var element))
                elements.Add(element);
            else
                Log.Exception(new FormatException($"#RangeElement#Unable to parse string \"{word}\" to RangeElement"));
        }
        return elements;
    }

    public static IntRange ConvertRangeElementsToIntRange(IReadOnlyList<RangeElement> rangeElements)
    {
        var numbers = rangeElements.Where(element => !element.IsRangeSign).Select(element => element.Value).ToList();
        return new IntRange(
            rangeElements[0].IsRangeSign ? int.MinValue : numbers.Min(),
            rangeElements[^1].IsRangeSign ? int.MaxValue : numbers.Max());
    }
}

/// <summary>A number, or the sign between two of them.</summary>
public sealed record RangeElement(bool IsRangeSign, int Value)
{
    public static bool TryParse(string stringValue, [NotNullWhen(true)] out RangeElement? result)
    {
        var isRangeSign = stringValue == IntRangesStringInterpreter.RANGE_SIGN;
        var number = 0;
        result = isRangeSign || int.TryParse(stringValue, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number)
            ? new RangeElement(isRangeSign, number)
            : null;
        return result is not null;
    }
}

/// <summary>Which whole numbers are wanted. Without any ranges to include all are, but for the excluded ones.</summary>
public sealed class IncludeExcludeRangesPair(IncludeExcludeStringPair pair)
{
    private readonly List<IntRange> _includeRanges =
        IntRangesStringInterpreter.ConvertStringToIntRanges(pair.Include) is { Count: > 0 } ranges ? ranges : [GetAllValuesRange()];

    private readonly List<IntRange> _excludeRanges = IntRangesStringInterpreter.ConvertStringToIntRanges(pair.Exclude);

    public IReadOnlyList<IntRange> IncludeRanges => _includeRanges;

    public static IntRange GetAllValuesRange() => new(int.MinValue, int.MaxValue);

    public bool IsValueMatchIncludeExcludeRanges(int value) =>
        !_excludeRanges.Exists(range => range.IsInRange(value)) && _includeRanges.Exists(range => range.IsInRange(value));
}
