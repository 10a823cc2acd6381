/*
 * Gives target providers their shared access to weights, matrices and slots, along with the basic
 * tests of whether a slot can be chosen or hit. Derived classes decide how the matrices are filled
 * and how a flight is weighed; the matrices must be filled before weights are asked for.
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

    /// <summary>
    /// The field check comes first because a position outside would break the matrix index. A null
    /// exclusion list excludes nothing.
    /// </summary>
    protected List<Int2> GetAllSlotsPositionsWithoutExcluded(List<Int2>? excludedSlots) =>
        [.. from slot in slots.All
            let position = slot.position
            where matrixCalculator.IsInFieldRect(position) && matrixCalculator.SlotMatrix[position.x, position.y]
                && excludedSlots?.Contains(position) != true
            select position];

    /// <summary>
    /// A hit reaches the floor only if no block, imaginary slot or non-conducting content is in the
    /// way.
    /// </summary>
    protected bool IsFloorOpenedForHits(int x, int y) =>
        !matrixCalculator.BlockMatrix[x, y]
            && !matrixCalculator.ImaginarySlotMatrix[x, y]
            && !matrixCalculator.DontConductHitsToFloorMatrix[x, y];

    /// <summary>
    /// Slots already under water are refused, so spreading counts only where it would add water.
    /// </summary>
    protected bool IsSpreadWaterToSlotPossible(int x, int y) =>
        matrixCalculator.SlotMatrix[x, y] && !matrixCalculator.WaterMatrix[x, y] && IsFloorOpenedForHits(x, y);
}
