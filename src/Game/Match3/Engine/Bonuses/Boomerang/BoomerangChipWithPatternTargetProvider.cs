/*
 * Scores a landing slot by the cells the carried bonus would blow from there: their weights, the
 * larger items they touch and the water they would spread. GetTarget tries the slots that are not
 * excluded and picks at random among the best. The grids belong to the shared calculator, so
 * RecalculateMatrices has to run before GetTarget or GetFlyToPointWeight, with no other weighing
 * in between.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks the slot where the pattern of a carried bonus does most.</summary>
public abstract class BoomerangChipWithPatternTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig, BoomerangCalculator matrixCalculator, Slots slots)
    : BoomerangTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    protected abstract BlowWaves Waves { get; }

    /// <summary>What the boomerang itself blows is taken only if nothing else is worth as much.</summary>
    protected virtual bool AreOwnBlowPointsLowered =>
        WeightConfigsProvider.BonusTargetContentWeightConfig.IsBoomerangBlowPointsLowPriorityTargets;

    public override void RecalculateMatrices() =>
        MatrixCalculator.RecalculateMatrices(WeightConfigsProvider.BonusTargetContentWeightConfig, false);

    /// <summary>
    /// Cells worth 5, 0 and 3 with two water spreads at a weight of 4 give 8 + 2 * 4 = 16, plus the
    /// touched items. Without a pattern there are no points, so no cell is summed or counted as
    /// lowered.
    /// </summary>
    public override int GetFlyToPointWeight(Int2 from, Int2 to, BlowPattern? bombBlowPattern, out int blowLoweredPrioritySlotsCount)
    {
        var points = bombBlowPattern?.GetPoints(Slots, to) ?? [];
        blowLoweredPrioritySlotsCount = points.Count(point => MatrixCalculator.LoweredPriorityMatrix[point.x, point.y]);
        return SumWeights(points) + MatrixCalculator.GetTouchedByAreaGridSizeItemsWeightSum(points)
            + CountWaterSpreads(from, to, points) * WeightConfigsProvider.BonusTargetContentWeightConfig.WaterSpreadWeight;
    }

    /// <summary>None where every slot is excluded.</summary>
    public BoomerangTargetData? GetTarget(
        Int2 startingFrom, List<Int2> boomerangBlowPatternPoints, BlowPattern bombBlowPattern, List<Int2>? excludedSlots)
    {
        // The marks have to be set before the loop, which counts them for each candidate.
        if (AreOwnBlowPointsLowered)
            MatrixCalculator.SetLoweredPriorityPoints(boomerangBlowPatternPoints);
        var best = new List<Int2>();
        var (bestWeight, bestLowered) = (int.MinValue, int.MaxValue);
        foreach (var position in GetAllSlotsPositionsWithoutExcluded(excludedSlots))
        {
            var weight = GetFlyToPointWeight(startingFrom, position, bombBlowPattern, out var lowered);
            // With a best of weight 10 and 2 lowered slots, 10 with 3 is skipped, 10 with 2 joins
            // the list, and 10 with 1 or 12 with 5 starts it anew.
            if (weight < bestWeight || weight == bestWeight && lowered > bestLowered)
                continue;
            if (weight > bestWeight || lowered < bestLowered)
                best.Clear();
            (bestWeight, bestLowered) = (weight, lowered);
            best.Add(position);
        }
        if (best.Count == 0)
            return null;
        var target = best.GetRandom();
        return new BoomerangTargetData(Slots[target]!, null, false, [.. bombBlowPattern.GetPoints(Slots, target)]);
    }

    private int SumWeights(List<Int2> points)
    {
        if (MatrixCalculator.AttemptHitRestByContent.Count == 0)
            return points.Sum(point => MatrixCalculator.MainWeightMatrix[point.x, point.y]);
        // Of contents that want only some more hits, no more than these count.
        var rests = new Dictionary<SceneObject, int>(MatrixCalculator.AttemptHitRestByContent);
        // With a rest of 2, three cells of that template worth 5 each bring 10: the third takes
        // the rest to -1 and counts as 0. Counting down in a copy keeps the next candidate's sum
        // independent of this one.
        return points.Sum(point =>
            MatrixCalculator.TopContentMatrix[point.x, point.y]?.Original is { } template && rests.TryGetValue(template, out var rest)
            && (rests[template] = rest - 1) < 0
                ? 0
                : MatrixCalculator.MainWeightMatrix[point.x, point.y]);
    }

    private int CountWaterSpreads(Int2 from, Int2 to, List<Int2> points)
    {
        if (!MatrixCalculator.IsWaterGoal)
            return 0;
        // Water at the start, or unblocked water where the bonus lands, can reach the whole
        // pattern. Otherwise the waves have to pick it up on their way.
        if (MatrixCalculator.WaterMatrix[from.x, from.y]
            || MatrixCalculator.WaterMatrix[to.x, to.y] && !MatrixCalculator.BlockMatrix[to.x, to.y])
            return points.Count(point => IsSpreadWaterToSlotPossible(point.x, point.y));
        return Waves switch
        {
            BlowWaves.Horizontal => CountWaveSpreads(to, Int2.Left) + CountWaveSpreads(to, Int2.Right),
            BlowWaves.Vertical => CountWaveSpreads(to, Int2.Down) + CountWaveSpreads(to, Int2.Up),
            _ => 0,
        };
    }

    /// <summary>A wave takes water along from the first slot that has some.</summary>
    private int CountWaveSpreads(Int2 start, Int2 step)
    {
        var (count, isCarrying) = (0, false);
        for (var point = start + step; MatrixCalculator.IsInFieldRect(point); point += step)
        {
            // Checked before counting and never unset within a wave: along dry, open water, dry,
            // dry the first slot does not count, while the last two do if they can take water.
            isCarrying |= MatrixCalculator.WaterMatrix[point.x, point.y] && IsFloorOpenedForHits(point.x, point.y);
            if (isCarrying && IsSpreadWaterToSlotPossible(point.x, point.y))
                count++;
        }
        return count;
    }

    /// <summary>How a bonus spreads water.</summary>
    protected enum BlowWaves
    {
        None = 0,
        Horizontal = 1,
        Vertical = 2,
    }
}
