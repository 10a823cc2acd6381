namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What is said about a booster to whoever doesn't know how to go on.</summary>
public sealed record BoosterTutorialData
{
    public int BoosterId { get; init; }

    /// <summary>Their numbers.</summary>
    public int[] Levels { get; init; } = [];

    /// <summary>Stays in the player's save.</summary>
    public string LocalizationKey { get; init; } = "";

    /// <summary>Said once the player has taken the booster.</summary>
    public string AimLocalizationKey { get; init; } = "";

    public BoosterReach Reach { get; init; }
}

/// <summary>What a booster hits around the cell that it is aimed at.</summary>
public enum BoosterReach
{
    Cell,
    Row,
    Column,
}

public sealed class BoosterTutorialsConfig : DataAsset
{
    [Authored] private BoosterTutorialData[] _boosters = [];

    public IReadOnlyList<BoosterTutorialData> Boosters => _boosters;
}
