using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.LevelWindows;

/// <summary>The heading for levels of one difficulty: a format with one place, for the level's number.</summary>
public sealed record LevelComplexityLocalization
{
    public LevelComplexity LevelComplexity { get; init; }

    public string LocalizationKey { get; init; } = "";
}
