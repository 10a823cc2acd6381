using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a floor take the damage that reaches it through the chip above it.</summary>
public sealed class SlotFloorHitsReceiver : BaseMechanicLogic
{
    private const HitReason ReasonsForChipAlone =
        HitReason.Tap | HitReason.Mix | HitReason.Reaction | HitReason.Replacement | HitReason.BonusActivationByRemoveColorBomb;

    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private HitsToFloorContentConductorsDeterminer _hitsToFloorContentConductorsDeterminer = null!;
    [Inject] private ClustersSystem _clustersSystem = null!;

    protected override void OnEnable()
    {
        _match3SceneSubmodule.OnSlotContentPrepareToHit += OnSlotContentPrepareToHit;
        _match3SceneSubmodule.OnHitReachSlotFloor += OnHitReachSlotFloor;
    }

    protected override void OnDisable()
    {
        _match3SceneSubmodule.OnSlotContentPrepareToHit -= OnSlotContentPrepareToHit;
        _match3SceneSubmodule.OnHitReachSlotFloor -= OnHitReachSlotFloor;
    }

    private void OnSlotContentPrepareToHit(BaseSlotContent? victim, HitInfo hit)
    {
        if (victim == SlotContent || victim?.ParentSlot.OrNone() is not { } slot || slot != SlotContent?.ParentSlot)
            return;
        if (_hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(victim) && AcceptsHit(slot, hit) && (hit.Reason & ReasonsForChipAlone) == 0)
            StartHit(slot, hit);
    }

    private void OnHitReachSlotFloor(Slot slot, HitInfo hit)
    {
        if (slot != SlotContent?.ParentSlot || !AcceptsHit(slot, hit))
            return;
        // What belongs together passes one hit on only once.
        if (!_clustersSystem.TryGetCluster(slot.Block, out var cluster) || cluster.IsConductHitToFloor(hit))
            StartHit(slot, hit);
    }

    private bool AcceptsHit(Slot slot, HitInfo hit)
    {
        if (SlotContent is not { IsDestroying: false } content)
            return false;
        if (content.IsHitValid(hit, slot))
            return true;
        if (content is IDestroyable destroyable)
            destroyable.IsMarkedForDestroy = false;
        return false;
    }

    private void StartHit(Slot slot, HitInfo hit)
    {
        _match3SceneSubmodule.InvokeSlotContentPrepareToHit(SlotContent!, hit);
        StartRoutine(SlotContent!.StartHit(hit, slot, isForceDestroyHit: false));
    }
}
