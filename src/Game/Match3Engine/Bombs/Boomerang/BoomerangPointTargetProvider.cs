/*
 * Ranks single slots by their own weight and can return several targets in one call, where the
 * pattern providers return one. Callers choose through needRecalculateMatrices whether the grids
 * are refreshed first.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks the slots that are worth most by themselves.</summary>
public sealed class BoomerangPointTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig,
    BoomerangCalculator matrixCalculator,
    Slots slots,
    IMatch3SessionInfoModule match3SessionInfoModule,
    IEnergyFieldsSystem energyFieldsSystem) : BoomerangTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    /// <summary>
    /// The true flag adds the weight of grid-size items to the main matrix, so grids last filled
    /// for a carried bonus do not suit this provider.
    /// </summary>
    public override void RecalculateMatrices() =>
        MatrixCalculator.RecalculateMatrices(WeightConfigsProvider.PointTargetContentWeightConfig, true);

    public override int GetFlyToPointWeight(Int2 from, Int2 to, BlowPattern? bombBlowPattern, out int blowLoweredPrioritySlotsCount) =>
        throw new NotImplementedException();

    /// <summary>The list is filled anew by the next call.</summary>
    public List<BoomerangTargetData> GetMaxWeightTargets(
        Int2 startingFrom, List<Int2> boomerangBlowPatternPoints, int targetsCount, List<Int2>? excludedSlots,
        bool needRecalculateMatrices) => throw new NotImplementedException();
}
