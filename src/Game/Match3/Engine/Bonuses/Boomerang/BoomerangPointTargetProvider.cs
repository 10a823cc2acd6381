/*
 * Chooses landing slots for a group of boomerangs, one target each, from the weight matrices of
 * the shared calculator. GetMaxWeightTargets gathers the allowed slots, collects those that tie
 * for the best weight, and draws from them at random until it has enough targets or no slot is
 * left. Each draw counts a planned hit, and a slot leaves the candidates once the planned hits use
 * up what it can take. The working collections are fields reused by each call, so calls must not
 * overlap.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks the slots that are worth most by themselves.</summary>
public sealed class BoomerangPointTargetProvider(
    BoomerangTargetContentCommonConfig boomerangTargetContentCommonConfig,
    BoomerangCalculator matrixCalculator,
    Slots slots,
    IMatch3SessionInfoModule match3SessionInfoModule,
    IEnergyFieldsSystem energyFieldsSystem) : BoomerangTargetProvider(boomerangTargetContentCommonConfig, matrixCalculator, slots)
{
    /// <summary>The boomerangs of this choice, by content, slot or energy field.</summary>
    private readonly Dictionary<object, int> _countBoomerangsFlying = [];

    private readonly List<BoomerangTargetData> _boomerangsTargets = [];
    /// <summary>
    /// Holds the current ties for the best weight. Its slots are also in _allowedTargets, so both
    /// lists must lose a slot together, which Remove does.
    /// </summary>
    private readonly List<Int2> _maxWeightSlotsCoords = [];
    private Dictionary<SceneObject, int> _attemptHitRestTemp = [];
    private List<Int2> _allowedTargets = [];

    public override void RecalculateMatrices() =>
        MatrixCalculator.RecalculateMatrices(WeightConfigsProvider.PointTargetContentWeightConfig, true);

    /// <summary>
    /// The blow pattern plays no part here, since a single slot is weighed. The out value is
    /// therefore 0 or 1: whether that one slot is lowered.
    /// </summary>
    public override int GetFlyToPointWeight(Int2 from, Int2 to, BlowPattern? bombBlowPattern, out int blowLoweredPrioritySlotsCount)
    {
        blowLoweredPrioritySlotsCount = MatrixCalculator.LoweredPriorityMatrix[to.x, to.y] ? 1 : 0;
        // GetWaterWeight takes the destination first, the reverse of this method. Both are Int2,
        // so a swap would compile unnoticed.
        return MatrixCalculator.MainWeightMatrix[to.x, to.y] + GetWaterWeight(to, from);
    }

    /// <summary>The list is filled anew by the next call.</summary>
    public List<BoomerangTargetData> GetMaxWeightTargets(
        Int2 startingFrom, List<Int2> boomerangBlowPatternPoints, int targetsCount, List<Int2>? excludedSlots, bool needRecalculateMatrices)
    {
        // Passing false weighs the slots by whatever the matrices hold from an earlier
        // calculation.
        if (needRecalculateMatrices)
            RecalculateMatrices();
        if (WeightConfigsProvider.BonusTargetContentWeightConfig.IsBoomerangBlowPointsLowPriorityTargets)
            MatrixCalculator.SetLoweredPriorityPoints(boomerangBlowPatternPoints);
        _allowedTargets = GetAllSlotsPositionsWithoutExcluded(excludedSlots);
        // A copy, because SelectTarget counts these numbers down while planning and the
        // calculator's own dictionary must stay as it is.
        _attemptHitRestTemp = new Dictionary<SceneObject, int>(MatrixCalculator.AttemptHitRestByContent);
        _countBoomerangsFlying.Clear();
        _boomerangsTargets.Clear();
        // The outer loop looks for the next best group when the current one runs dry. Each pass of
        // the inner loop adds a target or removes a slot, so both loops end. The result may hold
        // fewer targets than asked for, and may hold the same slot several times.
        while (_boomerangsTargets.Count < targetsCount && _allowedTargets.Count > 0)
        {
            SetMaxWeightSlotsCoordsFromAllowedTargets(startingFrom);
            while (_boomerangsTargets.Count < targetsCount && _maxWeightSlotsCoords.Count > 0)
                SelectTarget(_maxWeightSlotsCoords.GetRandom(), startingFrom);
        }
        return _boomerangsTargets;
    }

    /// <summary>Of equals, only those whose priority is not lowered, if there are any.</summary>
    private void SetMaxWeightSlotsCoordsFromAllowedTargets(Int2 startingFrom)
    {
        _maxWeightSlotsCoords.Clear();
        // The lowest weight together with lowered 1 lets the first slot through whatever its
        // values.
        var (bestWeight, bestLowered) = (int.MinValue, 1);
        foreach (var position in _allowedTargets)
        {
            var weight = GetFlyToPointWeight(startingFrom, position, null, out var lowered);
            // Weight decides first and the lowered flag only breaks ties. With slots of (5,
            // lowered), (5, not lowered) and (3, not lowered), the first is kept, the second
            // clears the list and replaces it, and the third is skipped.
            if (weight < bestWeight || weight == bestWeight && lowered > bestLowered)
                continue;
            if (weight > bestWeight || lowered < bestLowered)
                _maxWeightSlotsCoords.Clear();
            (bestWeight, bestLowered) = (weight, lowered);
            _maxWeightSlotsCoords.Add(position);
        }
    }

    private void SelectTarget(Int2 position, Int2 startingFrom)
    {
        var top = MatrixCalculator.TopContentMatrix[position.x, position.y];
        // The wanted hits are counted per template, so contents made from the same one draw on a
        // single number. At 0 the slot is dropped without becoming a target, and the caller's loop
        // draws again.
        if (top?.Original is { } template && _attemptHitRestTemp.TryGetValue(template, out var rest))
        {
            if (rest < 1)
            {
                Remove(position);
                return;
            }
            _attemptHitRestTemp[template] = rest - 1;
        }
        var slot = Slots[position]!;
        // Without a content on top only the floor can take the hit, so the energy field rule
        // applies instead of the content's life.
        if (top is null)
            RemoveIfSpent(position);
        else
            RemoveIfSpent(position, slot, top);
        _boomerangsTargets.Add(new BoomerangTargetData(slot, top, top is not null && IsTargetSlotContent(top, startingFrom), [position]));
    }

    /// <summary>The last hit on an energy field may come from any of its boundary slots.</summary>
    private void RemoveIfSpent(Int2 position)
    {
        // The order of the conditions matters: a boomerang is counted for a field only when the
        // slot borders one that is down to its last hit. Until the count reaches the available
        // hits, just the chosen slot goes. With 3 available, the first two picks remove their own
        // slots and the third removes all allowed slots bordering that field.
        if (!energyFieldsSystem.IsEnergyFieldClusterLastHitForBoundarySlot(position.x, position.y)
            || !energyFieldsSystem.TryGetEnergyFieldKeyForBoundarySlot(position.x, position.y, out var field)
            || CountBoomerang(field) < MatrixCalculator.AvailableForHitFloorLifeMatrix[position.x, position.y])
        {
            Remove(position);
            return;
        }
        // FindAll makes a separate list, so Remove can change _allowedTargets during the loop.
        foreach (var other in _allowedTargets.FindAll(
            other => energyFieldsSystem.TryGetEnergyFieldKeyForBoundarySlot(other.x, other.y, out var key) && key == field))
            Remove(other);
    }

    private void RemoveIfSpent(Int2 position, Slot slot, BaseSlotContent content)
    {
        var (x, y) = (position.x, position.y);
        var isDistributed = content is ILifeDistributedInSlotsMechanic;
        // Where life is spread over slots, hits are counted per slot. Otherwise they are counted
        // per content, so picks on different cells of one content add up.
        var flying = CountBoomerang(isDistributed ? slot : content);
        var life = Math.Max(MatrixCalculator.ContentLifeMatrix[x, y], MatrixCalculator.AvailableForHitFloorLifeMatrix[x, y]);
        // With a life of 2 the first pick leaves the slot available and the second removes it. An
        // indestructible content stays available however many boomerangs are planned, unless its
        // cell is marked for the last hit.
        if (flying < life || MatrixCalculator.IndestructibleContentMatrix[x, y] && !MatrixCalculator.LastHitMatrix[x, y])
            return;
        Remove(position);
        if (isDistributed)
            return;
        // The content is used up as a whole, so its other cells must go too, and so must the cells
        // of contents that share its life.
        content.GetSlotsPositions().ForEach(Remove);
        if (content is ILifeCoupledContent coupled)
            foreach (var other in coupled.LifeCoupledContent)
                other.OrNone()?.GetSlotsPositions().ForEach(Remove);
    }

    /// <summary>
    /// Returns the count with the new boomerang included, so callers compare it directly with the
    /// hits available.
    /// </summary>
    private int CountBoomerang(object target) => _countBoomerangsFlying[target] = _countBoomerangsFlying.GetValueOrDefault(target) + 1;

    private void Remove(Int2 position)
    {
        _allowedTargets.Remove(position);
        _maxWeightSlotsCoords.Remove(position);
    }

    /// <summary>Whether to follow the content when it moves, or to stay with its slot.</summary>
    private bool IsTargetSlotContent(BaseSlotContent content, Int2 startingFrom)
    {
        switch (content)
        {
            // Handled first so that a plain block is followed without comparing weights. The
            // excluded kinds go on to the later cases.
            case BaseBlock and not IItemGridDynamicSize and not IBoomerangCustomSlotTargetProvider:
                return true;
            case MockColorChip:
                return false;
            case IBoomerangCustomSlotTargetProvider custom when content.ParentSlot is { } slot:
                return custom.GetBoomerangSlotTargetData(slot).IsTargetSlotContent;
        }
        // A content without a slot, or with one outside the field, has no matrix cell to read, so
        // the boomerang stays with the slot.
        if (content.ParentSlot is not { } parentSlot || !MatrixCalculator.IsInFieldRect(parentSlot.position))
            return false;
        var (x, y) = (parentSlot.X, parentSlot.Y);
        var chipWeight = MatrixCalculator.ChipsWeightMatrix[x, y];
        var waterWeight = GetWaterWeight(parentSlot.position, startingFrom);
        // What the cell is worth beyond its chip speaks for staying. With a main weight of 12 and
        // a chip weight of 7 the rest is 5, so the chip is followed; with a chip weight of 5 the
        // rest is 7, so the slot is kept. Any water weight replaces that rest.
        var slotWeight = waterWeight != 0 ? waterWeight : GetMainWeight(content, x, y) - chipWeight;
        // The game's random source is drawn from only on a tie, so an extra draw here would shift
        // the later random results.
        return chipWeight > slotWeight || chipWeight == slotWeight && Randomness.Game.Next(2) == 0;
    }

    /// <summary>
    /// A content of several cells is worth its best cell, counting only cells inside the field that
    /// the matrix still assigns to it. The default of 0 keeps Max from throwing when none is left.
    /// </summary>
    private int GetMainWeight(BaseSlotContent content, int x, int y) => content is IItemGridSize
        ? content.GetSlotsPositions()
            .Where(cell => MatrixCalculator.IsInFieldRect(cell) && MatrixCalculator.ItemGridSizeReferencesMatrix[cell.x, cell.y] == content)
            .Select(cell => MatrixCalculator.MainWeightMatrix[cell.x, cell.y])
            .DefaultIfEmpty(0)
            .Max()
        : MatrixCalculator.MainWeightMatrix[x, y];

    /// <summary>A boomerang that starts on water takes some along.</summary>
    private int GetWaterWeight(Int2 to, Int2 from) =>
        MatrixCalculator.IsWaterGoal && MatrixCalculator.WaterMatrix[from.x, from.y] && IsSpreadWaterToSlotPossible(to.x, to.y)
            ? (match3SessionInfoModule.CurrentSessionInfo?.Design.GetContentWeightModifier(MatrixCalculator.WaterTemplate?.Name) ?? 0)
                + WeightConfigsProvider.PointTargetContentWeightConfig.WaterSpreadWeight
            : 0;
}
