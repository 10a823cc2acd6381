using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>What of a goal lies on the field.</summary>
public static class WantedPieces
{
    /// <summary>Whether a content counts for the goal; none for goals that ask for something else than contents.</summary>
    public static Func<BaseSlotContent, bool>? Of(BaseLevelGoal goal) => goal switch
    {
        CollectionGoal collection => collection.IsTarget,
        IngredientsGoal { Target: { } target } => target.EqualContent,
        ColorCollectionGoal colors when colors.GetActiveColorTargets() is var wanted => content => content is ColorChip chip && wanted.Contains(chip.Color),
        CollectionListGoal list => content => list.Targets.Exists(target => target.EqualContent(content)),
        AffectTargetGoal { Target: { } target } => target.EqualContent,
        _ => null,
    };

    /// <summary>Whether the goal still wants something of the slot. What lies over a content must be wanted as well, or one would take it for that.</summary>
    public static bool AreIn(Slot slot, BaseLevelGoal goal)
    {
        if (goal is FillGoal fill)
            return fill.IsGoalSlot(slot);
        return Of(goal) is { } isWanted && IsReached(slot, isWanted) && slot.GetContent().Exists(content => isWanted(content));
    }

    public static bool IsReached(Slot slot, Func<BaseSlotContent, bool> isWanted) =>
        (slot.OverBlockContent is not { } over || isWanted(over)) && (slot.Block is not { } block || isWanted(block));
}
