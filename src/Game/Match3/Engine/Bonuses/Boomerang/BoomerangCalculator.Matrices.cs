/*
 * Turns the field into matrices, indexed by column and row, that tell what a boomerang would gain
 * in each cell. CreateMatrices gives them their size and has to run before any weighing.
 * RecalculateMatrices clears them, refreshes the hits still wanted, weighs the slots and, if
 * artifacts are a goal, adds weight along the paths of ingredients. Boomerangs already in flight
 * are taken into account, so that new ones are not sent after something that is as good as
 * destroyed.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The weighing of the field.</summary>
public sealed partial class BoomerangCalculator
{
    /// <summary>The weight of a content of several cells in each of them.</summary>
    private int[,] _itemGridSizeWeightMatrix = new int[0, 0];

    /// <summary>
    /// False until WeighContent sets it, so a cell that Weigh left early gets no path weight.
    /// </summary>
    private bool[,] _allowedIngredientPathWeightMatrix = new bool[0, 0];

    /// <summary>
    /// Not among WeighedMatrices, so a recalculation leaves it as it is.
    /// </summary>
    public bool[,] SlotMatrix { get; private set; } = new bool[0, 0];

    public int[,] MainWeightMatrix { get; private set; } = new int[0, 0];

    /// <summary>The part of the weight that comes from chips.</summary>
    public int[,] ChipsWeightMatrix { get; private set; } = new int[0, 0];

    /// <summary>
    /// True where living content on top keeps a hit from the floor below it.
    /// </summary>
    public bool[,] DontConductHitsToFloorMatrix { get; private set; } = new bool[0, 0];

    public bool[,] WaterMatrix { get; private set; } = new bool[0, 0];

    public bool[,] BlockMatrix { get; private set; } = new bool[0, 0];

    public IItemGridSize?[,] ItemGridSizeReferencesMatrix { get; private set; } = new IItemGridSize?[0, 0];

    /// <summary>The hits left once all boomerangs in flight have struck.</summary>
    public int[,] ContentLifeMatrix { get; private set; } = new int[0, 0];

    public bool[,] IndestructibleContentMatrix { get; private set; } = new bool[0, 0];

    /// <summary>
    /// Set for a boundary slot of an energy field at its last hit, and for layered immortal targets
    /// that are down to theirs.
    /// </summary>
    public bool[,] LastHitMatrix { get; private set; } = new bool[0, 0];

    /// <summary>
    /// The full life of a floor that can be reached now, without deducting boomerangs in flight.
    /// For a boundary slot of an energy field it is 0 or 1.
    /// </summary>
    public int[,] AvailableForHitFloorLifeMatrix { get; private set; } = new int[0, 0];

    public bool[,] LoweredPriorityMatrix { get; private set; } = new bool[0, 0];

    public bool[,] ImaginarySlotMatrix { get; private set; } = new bool[0, 0];

    public BaseSlotContent?[,] TopContentMatrix { get; private set; } = new BaseSlotContent?[0, 0];

    /// <summary>
    /// Built at each call, because CreateMatrices replaces the arrays and a stored list would go on
    /// clearing the old ones. A matrix left out of it keeps its values from one weighing to the
    /// next.
    /// </summary>
    private IEnumerable<Array> WeighedMatrices =>
        [
            MainWeightMatrix, ChipsWeightMatrix, DontConductHitsToFloorMatrix, WaterMatrix, BlockMatrix, ItemGridSizeReferencesMatrix,
            ContentLifeMatrix, IndestructibleContentMatrix, LastHitMatrix, AvailableForHitFloorLifeMatrix, LoweredPriorityMatrix,
            ImaginarySlotMatrix, TopContentMatrix, _itemGridSizeWeightMatrix, _allowedIngredientPathWeightMatrix,
        ];

    public void RecalculateMatrices(BoomerangTargetContentWeightConfig weightConfig, bool needAddGridSizeItemsWeightToMainWeightMatrix)
    {
        // Weights are added to what is there, so without this they would grow with each
        // recalculation.
        foreach (var matrix in WeighedMatrices)
            Array.Clear(matrix);
        // Has to come before the weighing, where IsStillWanted reads these numbers. With 5 hits
        // left to make and 2 boomerangs on their way to such content, 3 remain.
        foreach (var provider in _attemptHitProviders)
            if (provider.GetTargetRest() is ({ } target, var rest))
                AttemptHitRestByContent[target] =
                    rest - boomerangsTargets.CountBoomerangsFlyingToContent(content => content.Original == target);
        foreach (var slot in slots.All)
            if (IsInFieldRect(slot.position))
                Weigh(slot, weightConfig, needAddGridSizeItemsWeightToMainWeightMatrix);
        // A second pass, because a path crosses other slots and reads their top content, which is
        // complete only after the first.
        if (_isArtifactGoal)
            foreach (var slot in slots.All)
                if (IsInFieldRect(slot.position) && !slot.IsImaginary && slot.Chip is IngredientChip chip)
                    AddIngredientPathsWeights(
                        slot, Session.Design.GetContentWeightModifier(chip.SceneObject.Name) + weightConfig.ArtifactPathWeight);
    }

    /// <summary>
    /// Call it after RecalculateMatrices, which would wipe these marks.
    /// </summary>
    public void SetLoweredPriorityPoints(IEnumerable<Int2> points)
    {
        foreach (var point in points)
            if (IsInFieldRect(point))
                LoweredPriorityMatrix[point.x, point.y] = true;
    }

    /// <summary>Each content of several cells counts once.</summary>
    public int GetTouchedByAreaGridSizeItemsWeightSum(IEnumerable<Int2> area) => area
        .Where(IsInFieldRect)
        .DistinctBy(point => ItemGridSizeReferencesMatrix[point.x, point.y])
        .Sum(point => _itemGridSizeWeightMatrix[point.x, point.y]);

    /// <summary>
    /// Arrays taken from the properties before this call are no longer updated.
    /// </summary>
    private void CreateMatrices()
    {
        var (width, height) = (FieldWidth, FieldHeight);
        SlotMatrix = new bool[width, height];
        MainWeightMatrix = new int[width, height];
        ChipsWeightMatrix = new int[width, height];
        DontConductHitsToFloorMatrix = new bool[width, height];
        WaterMatrix = new bool[width, height];
        BlockMatrix = new bool[width, height];
        ItemGridSizeReferencesMatrix = new IItemGridSize?[width, height];
        ContentLifeMatrix = new int[width, height];
        IndestructibleContentMatrix = new bool[width, height];
        LastHitMatrix = new bool[width, height];
        AvailableForHitFloorLifeMatrix = new int[width, height];
        LoweredPriorityMatrix = new bool[width, height];
        ImaginarySlotMatrix = new bool[width, height];
        TopContentMatrix = new BaseSlotContent?[width, height];
        _itemGridSizeWeightMatrix = new int[width, height];
        _allowedIngredientPathWeightMatrix = new bool[width, height];
    }

    private void Weigh(Slot slot, BoomerangTargetContentWeightConfig config, bool isGridSizeItemWeightAdded)
    {
        var (x, y) = (slot.X, slot.Y);
        ImaginarySlotMatrix[x, y] = slot.IsImaginary;
        // What lies under a hidden area or louvers is not weighed. Such a slot can only gain
        // weight as the boundary of an energy field.
        if (slot.IsUnderHiddenArea || slot.IsUnderDestroyingLouvers)
        {
            BlockMatrix[x, y] = true;
            if (energyFieldsSystem.IsBoundarySlot(x, y))
                WeighEnergyFieldBoundary(x, y, config);
            return;
        }
        // The content that will be on top once reserved damage and flying boomerangs have struck,
        // not the one on top now.
        var top = slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: true);
        DontConductHitsToFloorMatrix[x, y] =
            top is { ContentLife: > 0 } && !hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(top);
        WaterMatrix[x, y] = WaterTemplate is not null && slot.HasModifier(WaterTemplate);
        // A block that cannot be destroyed counts at any time, a destroyable one only while it has
        // life.
        BlockMatrix[x, y] = slot.Block is not null and (not IDestroyable or { ContentLife: > 0 });
        WeighFloor(slot, top, config);

        // Content that shrinks as it is damaged may no longer cover this slot when the flying
        // boomerangs have struck. It then counts as gone here.
        var isAlive = top is not IItemGridDynamicSize dynamic
            || dynamic.HasSlotAfterCurrentDamage(slot, boomerangsTargets.GetFlyingBoomerangsCountToTarget(top, true));
        var gridItem = isAlive ? top as IItemGridSize : null;
        ItemGridSizeReferencesMatrix[x, y] = gridItem;
        // The floor has been weighed by now, so a cell that stops here can still have its weight.
        // Content that no hit destroys stops here only when its goal needs no more hits.
        if (!isAlive || top is null or ITurnOffAble { IsTurnedOn: false } || top.IsIndestructibleByHits && !IsStillWanted(top))
            return;
        if (gridItem is not null)
        {
            // The weight is kept apart so that it can be counted once for the whole content: 10
            // over four cells should be 10, not 40. The main matrix gets it in each cell only if
            // the caller asks for that or each slot takes damage by itself.
            _itemGridSizeWeightMatrix[x, y] = GetContentWeight(config, top, x, y).Weight;
            if (!isGridSizeItemWeightAdded && !config.IsEverySlotReceivingDamageContent(top))
                return;
        }
        WeighContent(slot, top, config);
    }

    /// <summary>
    /// Content without a template or a recorded goal counts as wanted. Only a recorded rest of 0 or
    /// less rules it out.
    /// </summary>
    private bool IsStillWanted(BaseSlotContent content) =>
        content.Original is not { } template || !AttemptHitRestByContent.TryGetValue(template, out var rest) || rest > 0;

    private void WeighEnergyFieldBoundary(int x, int y, BoomerangTargetContentWeightConfig config)
    {
        // Flying boomerangs are deducted only at the last hit of the field. One on its way then
        // leaves 0 and the boundary gets no weight. Before the last hit the life stays 1, however
        // many are flying.
        var life = 1;
        if (energyFieldsSystem.IsEnergyFieldClusterLastHitForBoundarySlot(x, y))
        {
            LastHitMatrix[x, y] = true;
            if (energyFieldsSystem.TryGetEnergyFieldKeyForBoundarySlot(x, y, out var key))
                life -= boomerangsTargets.GetFlyingBoomerangsCountToEnergyField(key);
        }
        AvailableForHitFloorLifeMatrix[x, y] = Math.Max(life, 0);
        if (life < 1)
            return;
        var name = match3ResourcesProvider.EnergyFieldName;
        var isLastHit = energyFieldsSystem.TryGetEnergyFieldBoundaryLastHitState(x, y, out var state) && state;
        // Without a weight of its own in the config, the boundary is valued like a hidden area.
        if (!config.TryGetLayeredWeightByContentName(name, Session.Design, isTarget: false, isLastHit, out var weight, out var isLowered))
        {
            weight = Session.Design.GetContentWeightModifier(name) + config.HiddenAreaTargetWeight;
            isLowered = config.IsHiddenAreaTargetLoweredPriorityTarget;
        }
        MainWeightMatrix[x, y] += weight;
        LoweredPriorityMatrix[x, y] = isLowered;
    }

    private void WeighFloor(Slot slot, BaseSlotContent? top, BoomerangTargetContentWeightConfig config)
    {
        var (x, y) = (slot.X, slot.Y);
        if (top is not null && !hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(top))
            return;
        // A floor with 2 lives and 2 boomerangs flying to the slot is already spoken for, as is
        // one being destroyed.
        if (slot.GetDestroyableFloorContent(0) is not { } floor
            || boomerangsTargets.GetFlyingBoomerangsCountToSlot(slot) >= floor.ContentLife
            || floor is IDestroyable { IsMarkedForDestroy: true } or IDestroyable { IsDestroying: true })
            return;
        AvailableForHitFloorLifeMatrix[x, y] = floor.ContentLife;
        var (weight, isLowered) =
            config.GetDestroyableFloorWeight(floor, Session.Design, IsTargetContent(floor), IsLastHitContent(floor, slot));
        MainWeightMatrix[x, y] += weight;
        LoweredPriorityMatrix[x, y] |= isLowered;
    }

    private void WeighContent(Slot slot, BaseSlotContent top, BoomerangTargetContentWeightConfig config)
    {
        var (x, y) = (slot.X, slot.Y);
        // Content may answer differently for each of its slots. Where it gives no data, its
        // general values are used.
        var custom = (top as IBoomerangCustomSlotTargetProvider)?.GetBoomerangSlotTargetData(slot);
        var (weight, isLowered) = GetContentWeight(config, top, x, y);
        LoweredPriorityMatrix[x, y] |= isLowered;

        var isIndestructible = custom?.IsIndestructibleByHits ?? top.IsIndestructibleByHits;
        var isLastHit = top is { IsIndestructibleByHits: true } and IImmortalHitTarget and ILayered && IsLastHitContent(top, slot);
        LastHitMatrix[x, y] = isLastHit;
        IndestructibleContentMatrix[x, y] = isIndestructible;
        var life = custom?.ContentLife ?? top.ContentLife;
        // Life 3 with one boomerang flying to the slot and one to the content leaves 1, so it is
        // still worth a hit. A last hit starts from at most 1, so a single boomerang uses it up.
        // The result can fall below 0.
        ContentLifeMatrix[x, y] = (isLastHit ? Math.Min(life, 1) : life)
            - boomerangsTargets.GetFlyingBoomerangsCountToSlot(slot) - boomerangsTargets.GetFlyingBoomerangsCountToTarget(top, true);

        // What no hit destroys takes any number of them.
        if (isIndestructible && !isLastHit || ContentLifeMatrix[x, y] > 0)
        {
            if (custom is not { HasWeight: false })
                MainWeightMatrix[x, y] += weight;
            if (top is BaseChip)
                ChipsWeightMatrix[x, y] += weight;
        }
        // Filled even when the weight was withheld, because the ingredient paths need to know what
        // stands here.
        TopContentMatrix[x, y] = custom is { } data ? data.TopContent : top;
        _allowedIngredientPathWeightMatrix[x, y] = custom?.IsAllowIngredientPathWeight ?? true;
    }

    /// <summary>
    /// Content without layers, or with a layer below 2, is at its last hit unless it answers for
    /// itself.
    /// </summary>
    private static bool IsLastHitContent(BaseSlotContent content, Slot slot) => content is IBoomerangCustomSlotTargetProvider custom
        ? custom.GetBoomerangSlotTargetData(slot).IsLastHit
        : content is not ILayered { Layer: >= 2 };

    /// <summary>
    /// The first match decides: a target of a curtain or of a colored counter takes the weight of
    /// that mechanism, not its own. Floors and other content follow.
    /// </summary>
    private (int Weight, bool IsLowered) GetContentWeight(BoomerangTargetContentWeightConfig config, BaseSlotContent content, int x, int y)
    {
        var design = Session.Design;
        if (curtainsSystem.IsTargetOfAnyCurtain(content))
            return (
                design.GetContentWeightModifier(match3ResourcesProvider.CurtainName) + config.HiddenAreaTargetWeight,
                config.IsHiddenAreaTargetLoweredPriorityTarget);
        if (coloredTargetCountersSystem.IsTargetOfAnyCounter(content))
            return (
                design.GetContentWeightModifier(match3ResourcesProvider.UskoCannonName) + config.BlasterTargetWeight,
                config.IsBlasterTargetLoweredPriorityTarget);
        var isLastHit = IsLastHitContent(content, slots[x, y]!);
        if (content is BaseSlotModifier { IsDestroyableFloor: true })
            return config.GetDestroyableFloorWeight(content, design, IsTargetContent(content), isLastHit);
        var (weight, isLowered) = config.GetContentWeight(content, design, IsTargetContent(content), isLastHit);
        if ((content as IBoomerangWeightFromDownContentGetter)?.DownContent.OrNone() is not { } below)
            return (weight, isLowered);
        // Content that lies on something else is worth both together, and either of them can lower
        // the priority. The lower one is not at its last hit, since the upper one is struck first.
        var (weightBelow, isLoweredBelow) = config.GetContentWeight(below, design, IsTargetContent(below), isLastHit: false);
        return (weight + weightBelow, isLowered || isLoweredBelow);
    }

    /// <summary>Whatever keeps an ingredient from its holder is worth more.</summary>
    private void AddIngredientPathsWeights(Slot start, int weight)
    {
        var isBlocked = start.Block is { ContentLife: > 0 };
        var isCovered = start.OverBlockContent is { ContentLife: > 0 } and IOverBlockContent { IsFallingBlocker: true };
        // What holds the ingredient in place is itself an obstacle, so its own cell gains the
        // weight.
        if (isBlocked || isCovered)
            MainWeightMatrix[start.X, start.Y] += weight;
        // The rest of the path matters only if the ingredient can be weighed onward from here. A
        // block that is bound to the chip does not end the walk, other blocks do.
        if (isCovered || isBlocked && start.Block is { IsChipBound: false } || start.IsUnderHiddenArea)
            return;
        var isBehindBlock = false;
        foreach (var position in ingredientPathProvider.GetPathToIngredientHolder(start, true))
        {
            // A missing or hidden slot ends the path, while one outside the field rectangle is
            // merely skipped.
            if (slots[position] is not { IsUnderHiddenArea: false } slot)
                return;
            if (!IsInFieldRect(position))
                continue;
            var (x, y) = (position.x, position.y);
            var top = TopContentMatrix[x, y];
            // Nothing beyond a block that no hit destroys is worth clearing for this ingredient.
            if (top is BaseBlock && IndestructibleContentMatrix[x, y])
                return;
            // Stays true for the rest of the path. Chips beyond the first obstacle then add
            // nothing, but further blocks still do.
            isBehindBlock |= top is BaseBlock or IOverBlockContent { IsFallingBlocker: true };
            if (slot.IsEmpty || slot.IsImaginary || top is null or ITurnOffAble { IsTurnedOn: false }
                || !_allowedIngredientPathWeightMatrix[x, y] || isBehindBlock && top is BaseChip)
                continue;
            MainWeightMatrix[x, y] += weight;
            // Only a chip that no block covers counts toward the chip part of the weight.
            if (!BlockMatrix[x, y] && slot.Chip is not null)
                ChipsWeightMatrix[x, y] += weight;
        }
    }
}
