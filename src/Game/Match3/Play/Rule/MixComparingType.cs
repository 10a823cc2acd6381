namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Which bonuses of a swap have to be the named ones.</summary>
public enum MixComparingType
{
    ByFirstBonus = 1,
    BySecondBonus = 2,
    /// <summary>In any order.</summary>
    ByBothBonuses = 3,
}
