/*
 * Makes an ingredient matchable like a common chip, yet immune to hits until it rests visibly in a
 * slot with an ingredient holder. CanGetDamageByHits takes that decision, and the mark for
 * destruction goes through it too.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip that nothing destroys before it rests on a holder.</summary>
public class IngredientChip
    : BaseChip, IDestroyable, IGoalExclusive, INonBlastingChip, ICarpetFillableContent, IBoomerangCustomSlotTargetProvider
{
    [Authored] private int _destroyReward = 0;
    private bool _isMarkedForDestroy;

    public int DestroyReward => _destroyReward;

    public bool IsMarkedForDestroy
    {
        get => _isMarkedForDestroy;
        // A mark asked for away from a holder is dropped, and asking there even clears an earlier
        // one, so the flag is true only if damage was allowed when it was set.
        set => _isMarkedForDestroy = value && CanGetDamageByHits;
    }

    public bool CanFillSlotWithCarpet => true;

    public override bool IsMatchable => true;

    public override bool CanGetDamageByHits => ParentSlot.OrNone() is { IsChipVisuallyInsideSlot: true } slot && slot.HasIngredientHolder();

    public bool IsCompatibleWithGoal(BaseLevelGoal goal) => goal is IngredientsGoal;

    public IEnumerator Destroying()
    {
        yield break;
    }

    /// <summary>Only what lies under the ingredient is worth a strike.</summary>
    public BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot)
    {
        // Without a floor the data hold life 0, no last hit and the ingredient itself as top
        // content; a floor with life 1 counts as a last hit.
        var floor = slot.GetDestroyableFloorContent(0);
        return new BoomerangSlotTargetData
        {
            ContentLife = floor?.ContentLife ?? 0,
            IsLastHit = floor?.ContentLife == 1,
            IsIndestructibleByHits = floor?.IsIndestructibleByHits ?? false,
            TopContent = (BaseSlotContent?)floor ?? this,
            HasWeight = true,
        };
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        SoundModule.PlaySound(_destroyingSound);
        PlayAnimation(ContentAnimator.DESTROYING);
    }
}
