using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Reads lists of names in the calendar. Blanks, commas and semicolons separate them.</summary>
public static partial class ParamsSplitter
{
    public static string[] SplitParameters(string? text) => [.. Separators().Split(text ?? "").Where(name => name != "")];

    [GeneratedRegex(@"[\s,;]+")]
    private static partial Regex Separators();
}
