using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Leaves a bonus in the slot of a content that is destroyed.</summary>
public sealed class OnDestroyingSpawnBonus : BaseModularMechanicLogic
{
    [Inject] private Match3Field _match3Field = null!;
    [Authored] private BonusBoxConfig _bonusBoxConfig = null!;

    /// <summary>Chosen when the content comes to the field, so that the same game always has the same bonus.</summary>
    private BaseChip? _bonus;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info) =>
        _bonus = _bonusBoxConfig.GetBonusByType((BonusType)info[LevelItemAttributes.BonusType].Int);

    protected override void OnContentSetupFinished(Slot slot) => _bonus = null;

    protected override void OnPlayDestroying()
    {
        if (_bonus is null || SlotContent?.ParentSlot.OrNone() is not { } slot)
            return;
        var bonus = _match3Field.CreateNewContentWithCustomSetupParameters(_bonus, slot, parameters: null, Vector3.Zero);
        bonus.PlayAnimation(ContentAnimator.SPAWN_FROM_BONUS_BOX);
    }
}
