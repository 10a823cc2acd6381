/*
 * Watches its slot after a successful swap and whenever the field comes to rest, and starts the
 * matching mode once an ingredient there can be collected. Both events lead to CheckIngredient,
 * and the subscriptions last from Initialize until the modifier is killed or its scene object is
 * destroyed.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Marks a slot in which ingredients are collected.</summary>
public sealed class IngredientHolder : BaseSlotModifier, IGoalExclusive
{
    public static bool IsTagVisible(SlotSettings slot) => slot.content.Exists(content => content.name.Contains(nameof(IngredientHolder)));

    public bool IsCompatibleWithGoal(BaseLevelGoal goal) => goal is IngredientsGoal;

    public override void Initialize()
    {
        base.Initialize();
        // Removing a handler that isn't there does nothing, so a repeated Initialize ends with one
        // subscription instead of two.
        Unsubscribe();
        Match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
        Match3SceneSubmodule.OnFieldBecameIdle += OnFieldBecameIdle;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Unsubscribe();
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        Match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        Match3SceneSubmodule.OnFieldBecameIdle -= OnFieldBecameIdle;
    }

    private void OnSwapSuccess(Slot first, Slot second) => CheckIngredient();

    private void OnFieldBecameIdle(ILevelSession? session) => CheckIngredient();

    /// <summary>Has an ingredient that rests here collected.</summary>
    private void CheckIngredient()
    {
        // An empty slot or a chip that is still falling fails the pattern, so the rule isn't
        // touched before the chip has landed.
        if (ParentSlot.OrNone() is { Chip.Falling.CurrentValue: false } slot && slot.IsExistIngredientSolution())
            SessionInfoModule.CurrentSessionInfo?.rule?.SetMode(PlayingMode.Matching);
    }
}
