using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>What of a goal lies on the field.</summary>
public static class WantedPieces
{
    /// <summary>The slots that the goal still wants something of. What lies over a content must be wanted as well, or one would take it for that.</summary>
    public static List<Slot> Find(List<Slot> slots, BaseLevelGoal goal)
    {
        if (goal is FillGoal fill)
            return slots.FindAll(fill.IsGoalSlot);
        // Where it lies is for the player to find out.
        if (goal is CollectionGoal { Target: HiddenObject hidden })
            return slots.FindAll(slot => slot.HasModifier(hidden.IsHiddenBy));
        if (WhatCountsFor(goal) is not { } isWanted)
            return [];
        var found = slots.FindAll(slot => IsReached(slot, isWanted) && slot.GetContent().Exists(content => isWanted(content) && IsLeft(goal, content, slot)));
        if (found.Count >= goal.RealCount)
            return found;
        // The others are still in what brings them.
        var related = goal.GetTargetRelatedContent();
        return [.. found, .. slots.FindAll(slot => slot.GetTopContent() is { } top && !isWanted(top) && related.Contains(top.SceneObject.Name))];
    }

    /// <summary>Whether a content counts for the goal; none for goals that ask for something else than contents.</summary>
    private static Func<BaseSlotContent, bool>? WhatCountsFor(BaseLevelGoal goal) => goal switch
    {
        CollectionGoal collection => collection.IsTarget,
        IngredientsGoal { Target: { } target } => target.EqualContent,
        ColorCollectionGoal colors when colors.GetActiveColorTargets() is var wanted => content => content is ColorChip chip && wanted.Contains(chip.Color),
        CollectionListGoal list => content => list.Targets.Exists(target => target.EqualContent(content)),
        BlowBombGoal bonuses => bonuses.IsTargetContent,
        AffectTargetGoal { Target: { } target } => target.EqualContent,
        _ => null,
    };

    private static bool IsReached(Slot slot, Func<BaseSlotContent, bool> isWanted) =>
        (slot.OverBlockContent is not { } over || isWanted(over)) && (slot.Block is not { } block || isWanted(block));

    private static bool IsLeft(BaseLevelGoal goal, BaseSlotContent content, Slot slot) =>
        content is ILifeDistributedInSlotsMechanic cells
            ? cells.GetLayerInSlot(slot, out var damage) > damage
            : goal is not CollectionGoal collection || !collection.IsCountedAsTurnedOff(content);
}
