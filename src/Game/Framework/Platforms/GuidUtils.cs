using System.Text.RegularExpressions;

namespace Orvat.Framework.Platforms;

public static partial class GuidUtils
{
    /// <summary>Whether the whole text is a GUID in five groups with hyphens between them.</summary>
    public static bool IsGuidTypeD(string? expression) => expression is not null && TypeD.IsMatch(expression);

    [GeneratedRegex(@"^[0-9a-fA-F]{8}(-[0-9a-fA-F]{4}){3}-[0-9a-fA-F]{12}\z")]
    private static partial Regex TypeD { get; }
}
