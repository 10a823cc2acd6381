/*
 * Runs the inherited pattern-based target choice for a carried bomb, declaring to the base class
 * that its blow has no waves.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>For a bomb.</summary>
public sealed class BoomerangM5BombTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    protected override BlowWaves Waves => BlowWaves.None;
}
