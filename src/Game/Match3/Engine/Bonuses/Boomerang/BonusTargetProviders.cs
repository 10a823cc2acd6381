/*
 * Fits the target search of BoomerangChipWithPatternTargetProvider to three kinds of bonus. The
 * classes keep no state of their own: they hand their dependencies to the base class and answer
 * its question about which blow waves the bonus sends.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>For a rocket that flies to both sides.</summary>
public sealed class BoomerangHorizontalRocketTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    protected override BlowWaves Waves => BlowWaves.Horizontal;

    /// <summary>
    /// Decided by the weight config, so it can change without code. The other two providers here
    /// leave this to the base class.
    /// </summary>
    protected override bool AreOwnBlowPointsLowered =>
        WeightConfigsProvider.PointTargetContentWeightConfig.IsBoomerangBlowPointsLowPriorityTargets;
}

/// <summary>For a rocket that flies up and down.</summary>
public sealed class BoomerangVerticalRocketTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    protected override BlowWaves Waves => BlowWaves.Vertical;
}

/// <summary>For a bomb.</summary>
public sealed class BoomerangM5BombTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangChipWithPatternTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    /// <summary>
    /// A bomb is weighed without waves, unlike the two rockets above.
    /// </summary>
    protected override BlowWaves Waves => BlowWaves.None;
}
