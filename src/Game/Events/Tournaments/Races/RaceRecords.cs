using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>What a race remembers. Saves hold it by these names.</summary>
public sealed class RaceState : TournamentState
{
    public bool IsQualificationCompleted { get; set; }

    /// <summary>What letting the player in has paid was not shown yet.</summary>
    public bool IsWelcomeDue { get; set; }

    public int Score { get; set; }

    public bool WasBannerShownFirstTime { get; set; }

    /// <summary>Levels won in a row, where they count.</summary>
    public int WinStreak { get; set; }

    /// <summary>The player never met a race of this kind before.</summary>
    public bool IsFirst { get; set; }
}

/// <summary>What a race pays, in points and in tokens.</summary>
public sealed class RaceConfig
{
    public int NormalLevelPoints { get; set; }

    public int HardLevelPoints { get; set; }

    public int SuperHardLevelPoints { get; set; }

    public TokenAmountById QualificationReward { get; set; } = new();

    public List<RacePrize> RewardsByPlace { get; set; } = [];

    /// <summary>In any order, and only in races that ask for levels won in a row.</summary>
    public List<StreakMultiplierData> StreakMultipliers { get; set; } = [];
}

/// <summary>What so many levels won in a row multiply the points by.</summary>
public sealed record StreakMultiplierData(int MinStreak, int Multiplier);

public sealed class RacePrize
{
    /// <summary>By this name other features may change what the prize holds.</summary>
    public string BundleName { get; set; } = "";

    public int Place { get; set; }

    public TokensChestType ChestType { get; set; }

    public List<TokenAmountById> TokensAmounts { get; set; } = [];
}
