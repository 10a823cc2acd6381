using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Hits one slot once.</summary>
public sealed class HammerBoosterNode : BaseDamageBoosterNode
{
    protected override void OnSlotSelected(Slot slot)
    {
        if (IsWindowInTheWay || slot.IsBlockedForUseBooster)
            return;
        if (slot.IsImaginary)
        {
            Cancel();
            return;
        }
        if (!CanBeUsed)
            return;
        if (!CanHit(slot))
        {
            Refuse(slot);
            return;
        }
        // Of several layers the hit takes only one.
        if (GetTarget(slot)?.Destroyable is { } destroyable and not ILayered { Layer: > 1 })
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
}
