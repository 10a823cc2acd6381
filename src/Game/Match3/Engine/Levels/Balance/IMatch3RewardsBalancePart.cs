/*
 * Holds three crystal amounts, one for each grade of level difficulty.
 */
using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Crystals for a won level.</summary>
public interface IMatch3RewardsBalancePart : IBalancePart
{
    int NormalLevelCrystalsRewardAmount { get; }

    int HardLevelCrystalsRewardAmount { get; }

    int VeryHardLevelCrystalsRewardAmount { get; }
}
