/*
 * Defines a chip that belongs to the ingredients goal. It is matchable, lets carpet fill its slot
 * and has its own say in where a boomerang aims, while its destroying routine adds no work of its
 * own.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip that nothing destroys before it rests on a holder.</summary>
public sealed class IngredientChip
    : BaseChip, IDestroyable, IGoalExclusive, INonBlastingChip, ICarpetFillableContent, IBoomerangCustomSlotTargetProvider
{
    [Authored] private int _destroyReward = 0;

    public int DestroyReward => _destroyReward;

    public bool IsMarkedForDestroy
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public bool CanFillSlotWithCarpet => true;

    public override bool IsMatchable => true;

    public override bool CanGetDamageByHits => throw new NotImplementedException();

    /// <summary>
    /// Goes by the type of the goal and not by the ingredient it asks for, so an IngredientsGoal
    /// with a different target passes too.
    /// </summary>
    public bool IsCompatibleWithGoal(BaseLevelGoal goal) => goal is IngredientsGoal;

    /// <summary>
    /// Ends on its first step, so whoever waits for it goes on without a delay from here.
    /// </summary>
    public IEnumerator Destroying()
    {
        yield break;
    }

    public BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot) => throw new NotImplementedException();

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot) => throw new NotImplementedException();
}
