/*
 * Adapts the inherited pattern-based target choice to a carried rocket: it declares horizontal
 * waves, and the override below tells the base class whether the cells of the rocket's own blow
 * count as lowered.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>For a rocket that flies to both sides.</summary>
public sealed class BoomerangHorizontalRocketTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    protected override BlowWaves Waves => BlowWaves.Horizontal;

    protected override bool AreOwnBlowPointsLowered =>
        WeightConfigsProvider.PointTargetContentWeightConfig.IsBoomerangBlowPointsLowPriorityTargets;
}
