/*
 * Chooses targets for a boomerang carrying a horizontal rocket. It inherits RecalculateMatrices,
 * and so works on the bonus weights without the extra weight of grid-size items.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>For a rocket that flies to both sides.</summary>
public sealed class BoomerangHorizontalRocketTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    public override int GetFlyToPointWeight(Int2 from, Int2 to, BlowPattern? bombBlowPattern, out int blowLoweredPrioritySlotsCount) =>
        throw new NotImplementedException();

    /// <summary>
    /// A null excludedSlots is allowed and rules out no slot, so handle it before searching the
    /// list.
    /// </summary>
    public override BoomerangTargetData GetTarget(
        Int2 startingFrom, List<Int2> boomerangBlowPatternPoints, BlowPattern bombBlowPattern, List<Int2>? excludedSlots) =>
        throw new NotImplementedException();
}
