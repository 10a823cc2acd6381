/*
 * Common ground for choosing where a boomerang flies: subclasses rebuild their matrices and weigh
 * a flight from one point to another. The cell checks here only read the calculator's matrices and
 * compute nothing anew, so their answers are as fresh as the last rebuild.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks targets from the weights of the slots.</summary>
public abstract class BoomerangTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
{
    protected BoomerangTargetContentCommonConfig WeightConfigsProvider => boomerangTargetContentCommonConfig;

    protected BoomerangCalculator MatrixCalculator => matrixCalculator;

    protected Slots Slots => slots;

    public abstract void RecalculateMatrices();

    public abstract int GetFlyToPointWeight(Int2 from, Int2 to, BlowPattern? bombBlowPattern, out int blowLoweredPrioritySlotsCount);

    protected List<Int2> GetAllSlotsPositionsWithoutExcluded(List<Int2>? excludedSlots) => throw new NotImplementedException();

    /// <summary>
    /// One true entry in the three matrices closes the cell. The indexes go in unchecked, so x and
    /// y must lie within them.
    /// </summary>
    protected bool IsFloorOpenedForHits(int x, int y) =>
        !matrixCalculator.BlockMatrix[x, y]
            && !matrixCalculator.ImaginarySlotMatrix[x, y]
            && !matrixCalculator.DontConductHitsToFloorMatrix[x, y];

    /// <summary>
    /// A dry slot under a block still gives false, because the floor check fails.
    /// </summary>
    protected bool IsSpreadWaterToSlotPossible(int x, int y) =>
        matrixCalculator.SlotMatrix[x, y] && !matrixCalculator.WaterMatrix[x, y] && IsFloorOpenedForHits(x, y);
}
