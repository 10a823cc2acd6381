using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>What the passes of all months have in common, and what they pay. Stands in the calendar beside the pass's entry.</summary>
public sealed record BattlePassConfig
{
    /// <summary>The bundle that sells the gold track, maybe another for each cohort.</summary>
    public string OfferName { get; init; } = "";

    /// <summary>The last days, in which whoever has reached everything is told what the gold track would still pay.</summary>
    public int PeriodOfDaysForLastChance { get; init; }

    /// <summary>As long as a pass with gold track runs.</summary>
    public int ExtraLivesAmount { get; init; }

    public int MaxSafeCrystals { get; init; }

    public int CrystalsForSafeStep { get; init; }

    /// <summary>More than any level brings: each win completes one step at most.</summary>
    public int PointsForSafeStep { get; init; }

    public int NormalLevelPoints { get; init; }

    public int HardLevelPoints { get; init; }

    public int SuperHardLevelPoints { get; init; }

    public int LastChanceColdStartPriority { get; init; }

    public int OnboardingDurationInMinutes { get; init; }

    /// <summary>One for each month, by turns. Whoever begins with the onboarding calendar gets the second.</summary>
    public BattlePassBundlesVariant[] BattlePassBundlesVariants { get; init; } = [];
}

public sealed record BattlePassBundlesVariant(BattlePassBundle[] Bundles);

/// <summary>A gift of the row. The configuration says what it is, a saved copy how far the player is with it.</summary>
public sealed class BattlePassBundle
{
    public BattlePassBundle()
    {
    }

    public BattlePassBundle(BattlePassBundle other)
    {
        (Name, IsGold, ChestType) = (other.Name, other.IsGold, other.ChestType);
        (CollectedPoints, TargetPoints, BattlePassBundleState) = (other.CollectedPoints, other.TargetPoints, other.BattlePassBundleState);
        TokensAmounts = [.. other.TokensAmounts];
    }

    /// <summary>Nothing else in the game has the same: those who change rewards go by it.</summary>
    public string Name { get; set; } = "";

    public List<TokenAmountById> TokensAmounts { get; set; } = [];

    public bool IsGold { get; set; }

    public int CollectedPoints { get; set; }

    public int TargetPoints { get; set; }

    /// <summary>Whether it lies in a chest, and in which; else it is one token that everybody sees.</summary>
    public TokensChestType ChestType { get; set; }

    public BattlePassBundleState BattlePassBundleState { get; set; }

    [JsonIgnore]
    public bool IsInChest => ChestType != TokensChestType.NonChest;
}

public enum BattlePassBundleState
{
    Locked = 0,
    ReadyForCollect = 1,
    Collected = 2,

    /// <summary>Reached, and the window has yet to show it.</summary>
    ReadyForUnlock = 3,
}
