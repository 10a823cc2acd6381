using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks the slot where the pattern of a carried bonus does most.</summary>
public abstract class BoomerangChipWithPatternTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    public override void RecalculateMatrices() =>
        MatrixCalculator.RecalculateMatrices(WeightConfigsProvider.BonusTargetContentWeightConfig, false);

    /// <summary>Without a target where every slot is excluded.</summary>
    public abstract BoomerangTargetData GetTarget(
        Int2 startingFrom, List<Int2> boomerangBlowPatternPoints, BlowPattern bombBlowPattern, List<Int2>? excludedSlots);

    /// <summary>How a bonus spreads water.</summary>
    protected enum BlowWaves
    {
        None = 0,
        Horizontal = 1,
        Vertical = 2,
    }
}
