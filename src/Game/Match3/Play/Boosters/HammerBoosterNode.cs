using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Hits one slot once.</summary>
public sealed class HammerBoosterNode : BaseDamageBoosterNode
{
    protected override void OnSlotSelected(Slot slot)
    {
        if (IsAnyWindowOpen || slot.IsBlockedForUseBooster)
            return;
        if (slot.IsImaginary)
        {
            Cancel();
            return;
        }
        var content = GetTarget(slot);
        if (!CanBeUsed || (content is null && !IsEnergyFieldBoundary(slot))
            || (content is not null && !slot.HasDestroyableFloorOpenToHits() && IsRefusedBy(content, slot)))
            return;
        // Of several layers the hit takes only one.
        if (content?.Destroyable is { } destroyable and not ILayered { Layer: > 1 })
            destroyable.IsMarkedForDestroy = true;
        Play(slot, slot.Transform.Position);
    }

    protected override void PlayLogic(Slot center, Vector3 position)
    {
        if (GetTarget(center) is null && !IsEnergyFieldBoundary(center))
            return;
        BeginImpact(center);
        _match3SceneSubmodule.InvokeBombCollectedExplodeInfo(center, _slots.CollectDestroyChipsInfo(center));
        center.PlaySlotEffects(_explosionType, _chipDestroyingEffect);
        center.TryHit(CreateHit(center));
    }

    private static BaseSlotContent? GetTarget(Slot slot) => slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false);

    private static bool IsRefusedBy(BaseSlotContent content, Slot slot) =>
        (content is ICanBeBlockedForUseHammer blocker && blocker.IsBlockedForUseHammer(slot)) || (content is UskoRainbowBall ball && !ball.HasTargets());
}
