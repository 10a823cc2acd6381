using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Lets a content do something of its own once after each move of the player: as soon as nothing that the move set off can still reach it.
/// </summary>
public abstract class BaseComeBackLogic : BaseModularMechanicLogic
{
    [Inject] private ExplodersActivityChecker _explodersActivityChecker = null!;
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private IComeBackLocker _comeBackLocker = null!;

    /// <summary>False while a chip is on its way from its generator to its first slot.</summary>
    private bool _wasLandedAfterGeneration = true;

    protected bool NeedComeBack { get; set; }

    protected virtual bool IsComeBackAllowed =>
        _wasLandedAfterGeneration
        && SlotContent?.ParentSlot.OrNone() is { IsUnderDestroyingLouvers: false }
        && IsComeBackAllowedByDamage
        && !_comeBackLocker.IsComeBackLocked
        && !_slots.All.Exists(slot => FindComingExplosions(slot).Any(pattern => IsReachedBy(pattern, slot.position)));

    protected virtual bool IsComeBackAllowedByDamage => SlotContent!.ParentSlot!.ReservedDamage < 1;

    protected virtual bool IsComeBackBlockedOnPlayerMoveStart => IsCoveredByBlockComeBackContent;

    protected bool IsCoveredByBlockComeBackContent =>
        SlotContent?.ParentSlot.OrNone() is { } slot
        && (slot.IsUnderHiddenArea || slot.IsUnderDestroyingLouvers
            || SlotContent is not (BaseBlock or IOverBlockContent) && slot.Block is not null
            || SlotContent is not IOverBlockContent && slot.OverBlockContent is not null);

    protected abstract void OnComeBack();

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        NeedComeBack = false;
        _wasLandedAfterGeneration = true;
        Unsubscribe();
        if (SlotContent is BaseChip chip)
        {
            chip.OnGeneratedEvent += OnGenerated;
            chip.OnLandingEvent += OnLanding;
        }
        _match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
        _match3SceneSubmodule.OnSlotAfterHit += OnSlotAfterHit;
        _match3SceneSubmodule.OnKillBombMix += OnKillBombMix;
        _explodersActivityChecker.OnExploderRemovedFromActive += TryComeBack;
    }

    protected override void OnContentKillingStarted() => Unsubscribe();

    protected override void OnDestroy()
    {
        Unsubscribe();
        base.OnDestroy();
    }

    protected void OnSwapSuccess(Slot first, Slot second)
    {
        if (!IsComeBackBlockedOnPlayerMoveStart)
            NeedComeBack = true;
    }

    private void Unsubscribe()
    {
        if (SlotContent is BaseChip chip)
        {
            chip.OnGeneratedEvent -= OnGenerated;
            chip.OnLandingEvent -= OnLanding;
        }
        _match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        _match3SceneSubmodule.OnSlotAfterHit -= OnSlotAfterHit;
        _match3SceneSubmodule.OnKillBombMix -= OnKillBombMix;
        _explodersActivityChecker.OnExploderRemovedFromActive -= TryComeBack;
    }

    private void OnGenerated() => _wasLandedAfterGeneration = false;

    private void OnLanding()
    {
        NeedComeBack &= _wasLandedAfterGeneration;
        _wasLandedAfterGeneration = true;
    }

    private void OnSlotAfterHit(Slot slot, HitInfo hit)
    {
        if (!hit.IsAutoMatchHit)
            TryComeBack();
    }

    private void OnKillBombMix(BaseChipMix mix) => TryComeBack();

    private void TryComeBack()
    {
        if (!NeedComeBack || !IsComeBackAllowed)
            return;
        NeedComeBack = false;
        OnComeBack();
    }

    /// <summary>Of what is about to go off in a slot.</summary>
    private static IEnumerable<BlowPattern> FindComingExplosions(Slot slot)
    {
        if (slot.Chip is BombWithPattern { IsMarkedForDestroy: true } bomb)
            yield return bomb.BlowPattern;
        if (slot.Block is { Destroyable.IsMarkedForDestroy: true } block && block.GetComponent<OnDestroyingWaterExploder>() is { } water)
            yield return water.BlowPattern;
    }

    private bool IsReachedBy(BlowPattern explosion, Int2 center) => explosion.GetPoints(_slots, center).Any(point => IsAliveIn(_slots[point]));

    private bool IsAliveIn(Slot? slot) =>
        slot?.IsContainsContent(SlotContent!) == true
        && (SlotContent is not ILifeDistributedInSlotsMechanic life || life.GetLayerInSlot(slot, out var processedDamage) > processedDamage);
}
