namespace Orvat.DeveVudodad.LiveOps;

/// <summary>What is wanted and what is refused: names, or ranges of numbers.</summary>
public sealed record IncludeExcludeStringPair(string Include = "", string Exclude = "");
