/*
 * Adapts the inherited pattern-based target choice to a carried rocket, declaring to the base
 * class that its waves run vertically.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>For a rocket that flies up and down.</summary>
public sealed class BoomerangVerticalRocketTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    protected override BlowWaves Waves => BlowWaves.Vertical;
}
