/*
 * Ties a slot modifier to the ingredients goal and lets it be recognised in level data by its
 * class name.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Marks a slot in which ingredients are collected.</summary>
public sealed class IngredientHolder : BaseSlotModifier, IGoalExclusive
{
    /// <summary>
    /// Searches the slot's settings for the class name, so renaming the class changes which level
    /// data it matches.
    /// </summary>
    public static bool IsTagVisible(SlotSettings slot) => slot.HasContent(nameof(IngredientHolder), out _);

    public bool IsCompatibleWithGoal(BaseLevelGoal goal) => goal is IngredientsGoal;

    public override void Initialize() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
