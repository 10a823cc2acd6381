/*
 * Takes hits on a slot from reservation to end. A hit may first be reserved, which marks the
 * contents it will destroy; TryHit later redeems the reservation and starts the StartHit routine.
 * That routine picks the topmost content still alive, lets it play the hit, and clears CurrentHit
 * when done. Where a block of several cells covers the slot, the current hit and the reservations
 * live in that block instead of in the slot. Marks are derived from the reservations, so every
 * change to these must be followed by marking anew.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How hits reach the contents of a slot, now or reserved for later.</summary>
public sealed partial class Slot
{
    /// <summary>What lies over the block, the block, the chip, and the floor.</summary>
    private const int HitLayers = 4;

    /// <summary>
    /// A set, so reserving an equal hit twice counts as one damage.
    /// </summary>
    private readonly HashSet<HitInfo> _delayedHits = [];
    private HitInfo _currentHit;

    /// <summary>The hit in progress, shared by all slots of a block of several cells.</summary>
    public HitInfo CurrentHit
    {
        get => ItemGridSizeBlockerHitsInterceptor?.CurrentHit ?? _currentHit;
        set
        {
            if (ItemGridSizeBlockerHitsInterceptor is { } interceptor)
                interceptor.CurrentHit = value;
            else
                _currentHit = value;
        }
    }

    public HitInfo LastStartedHit { get; private set; }

    /// <summary>The block of several cells that takes this slot's hits.</summary>
    public IItemGridSizeBlockerHitsInterceptor? ItemGridSizeBlockerHitsInterceptor =>
        OverBlockContent as IItemGridSizeBlockerHitsInterceptor ?? Block as IItemGridSizeBlockerHitsInterceptor;

    /// <summary>How many hits are reserved.</summary>
    public int ReservedDamage => DelayedHits.Count;

    public bool HasReservedDamage => ReservedDamage > 0;

    public bool IsActiveHit => CurrentHit != HitInfo.Empty;

    public bool IsReceivingDamage
    {
        get
        {
            if (IsActiveHit || Block is { IsAffectedByHitOrDestroying: true } || Chip is { IsAffectedByHitOrDestroying: true })
                return true;
            foreach (var modifier in _modifiers)
                if (modifier.IsAffectedByHitOrDestroying)
                    return true;
            return false;
        }
    }

    public bool IsIgnoreHits => _hitsLockers.Count > 0;

    public bool IsAbleToReceiveDamage => !IsImaginary && !IsUnderHiddenArea && !IsUnderDestroyingLouvers;

    /// <summary>Both a block and a chip are there, and both will go.</summary>
    public bool IsMarkedForDestroy => IsMarked(Block) && IsMarked(Chip);

    /// <summary>
    /// Unlike IsMarkedForDestroy, a missing block or chip does not stand in the way: a marked chip
    /// without a block is enough here, but not there.
    /// </summary>
    public bool IsNotNullBlockAndChipMarkedForDestroy =>
        !IsEmpty && (Block is null || IsMarked(Block)) && (Chip is null || IsMarked(Chip));

    /// <summary>
    /// Also true when the slot holds nothing destroyable.
    /// </summary>
    public bool IsAllNotNullDestroyableContentMarkedForDestroy =>
        GetContent().TrueForAll(content => content is not IDestroyable || IsMarked(content));

    private HashSet<HitInfo> DelayedHits => ItemGridSizeBlockerHitsInterceptor?.DelayedHits ?? _delayedHits;

    /// <summary>Starts a hit, unless the slot refuses it. A reserved hit is refused only while hits are ignored.</summary>
    public bool TryHit(HitInfo hit)
    {
        if (IsIgnoreHits)
        {
            // The reservation is dropped even though the hit is refused, otherwise its damage
            // would stay counted and its marks would remain.
            if (DelayedHits.Remove(hit))
                RecalculateMarkForDestroy();
            return false;
        }
        // Remove comes first because it does two things: it redeems the reservation and, if there
        // was one, exempts the hit from the checks behind it.
        var isBlocked = !DelayedHits.Remove(hit) && (IsMarkedForDestroy || !IsAbleToReceiveDamage);
        // A blocked hit is turned away only if the contents have more life than the reserved hits
        // will take. On an empty slot it still runs its routine, though the result is false.
        if (isBlocked && !IsEmpty && TotalContentLife > ReservedDamage)
        {
            if (IsUnderHiddenArea && !IsUnderDestroyingLouvers)
                Match3SceneSubmodule.InvokeSlotHitSuppressedByHiddenArea(this, hit);
            IsSwapBlocked = false;
            return false;
        }
        StartRoutine(StartHit(hit));
        if (isBlocked)
            IsSwapBlocked = false;
        else
            RecalculateMarkForDestroy();
        return !isBlocked;
    }

    public bool HitAndShowScoreEffect() => HitAndShowScoreEffect(HitReason.Unknown, null);

    public bool HitAndShowScoreEffect(HitReason reason, Slot? killer) =>
        HitAndShowScoreEffect(new HitInfo(SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, reason, killer), null);

    public bool HitAndShowScoreEffect(HitInfo hit, IEffect? effect)
    {
        PlaySlotEffects(hit.Reason, effect);
        return TryHit(hit with { ShowScore = true });
    }

    public bool HitAndPlayDefaultSlotHitEffect(HitInfo hit)
    {
        if (IsHitSeen(hit.Reason))
            _slotHitEffectPlayer.PlaySlotHitEffect(this);
        return TryHit(hit with { ShowScore = true });
    }

    public void PlaySlotEffects(HitReason reason, IEffect? effect)
    {
        if (IsHitSeen(reason))
            Content.EmitEffectAndPlay(effect, Transform);
    }

    /// <summary>
    /// Without a covering block the comparison is null != false, which lets the hit through.
    /// </summary>
    public bool CanReserveDelayHit(HitInfo hit) =>
        IsReservingHitPossible(hit) && ItemGridSizeBlockerHitsInterceptor?.CanReserveDelayHit(hit, this) != false;

    /// <summary>Counts a hit that is still on its way as done, and keeps its place until it comes.</summary>
    public bool TryReserveDelayHit(HitInfo hit)
    {
        if (!IsReservingHitPossible(hit))
            return false;
        // A covering block stores the reservation itself and may refuse it; nothing is marked in
        // that case.
        if (ItemGridSizeBlockerHitsInterceptor is not { } interceptor)
            _delayedHits.Add(hit);
        else if (!interceptor.TryReserveDelayHit(hit, this))
            return false;
        MarkReservedContents();
        return true;
    }

    /// <summary>
    /// Skips both the slot's own checks and the consent of a covering block.
    /// </summary>
    public void ForceReserveDelayHit(HitInfo hit)
    {
        DelayedHits.Add(hit);
        MarkReservedContents();
    }

    public void RemoveDelayedHit(HitInfo hit)
    {
        // A large block may have come over the slot meanwhile.
        _delayedHits.Remove(hit);
        DelayedHits.Remove(hit);
        RecalculateMarkForDestroy();
    }

    public void RecalculateMarkForDestroy()
    {
        // MarkReservedContents only sets marks, so old ones are first reset to what is really
        // being destroyed.
        foreach (var content in GetContent())
            if (content is IDestroyable destroyable)
                destroyable.IsMarkedForDestroy = destroyable.IsDestroying;
        MarkReservedContents();
    }

    public bool HasReservedHitFromRainbowBall()
    {
        foreach (var hit in DelayedHits)
            if (hit.Exploder is NodeBombExploder)
                return true;
        return false;
    }

    public bool CanBeHit() => !IsMarkedForDestroy && IsAbleToReceiveDamage && !IsIgnoreHits && TotalContentLife > ReservedDamage;

    /// <summary>What the next hit would reach. A block of several cells may refuse a certain hit, and then is the answer.</summary>
    public BaseSlotContent? GetCurrentContentForHit(bool isAfterReservedDamage, bool isAfterBoomerangsStrikes, HitInfo hit = default)
    {
        if (IsUnderHiddenArea || IsUnderDestroyingLouvers)
            return null;
        // Damage is used up layer by layer, and the first layer that pushes it below zero is the
        // answer. With a block and a chip of one life each and one reserved hit, the block brings
        // it to 0 and the chip to -1, so the chip is returned. Layers without life change nothing
        // and are passed over.
        var damage = isAfterReservedDamage ? ReservedDamage : 0;
        if (isAfterBoomerangsStrikes)
            damage += _boomerangsTargets.GetFlyingBoomerangsCountToSlot(this);
        for (var layer = 0; layer < HitLayers; layer++)
        {
            if (ContentInHitLayer(layer) is not { } content)
                continue;
            if (hit != HitInfo.Empty && content is IItemGridSizeBlockerHitsInterceptor && !content.IsHitValid(hit, this))
                return content;
            // No amount of damage gets past such content, so nothing beneath it can be the target.
            if (content is { ContentLife: > 0, IsIndestructibleByHits: true })
                return content;
            // Boomerangs aimed at this content rather than at the slot count only once its layer
            // is reached.
            if (isAfterBoomerangsStrikes)
                damage += _boomerangsTargets.GetFlyingBoomerangsCountToTarget(content, isLifeCoupledContentIncluded: true);
            damage -= content.ContentLife;
            if (damage < 0)
                return content;
        }
        return null;
    }

    public List<BaseSlotContent> GetContentByHitOrder()
    {
        var contents = new List<BaseSlotContent>(HitLayers);
        for (var layer = 0; layer < HitLayers; layer++)
            if (ContentInHitLayer(layer) is { } content)
                contents.Add(content);
        return contents;
    }

    public bool HasDestroyableFloorOpenToHits()
    {
        var content = GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false);
        var floor = GetDestroyableFloorContent(0);
        return content == floor
            || (floor is not null && _hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(content));
    }

    /// <summary>
    /// A chip born at the current match date is spared, as the comparison is strict. Without a
    /// session or rule the date is null, the comparison is false, and so is the result.
    /// </summary>
    public bool CanChipBeDestroyedBySlotHit() =>
        !IsImaginary && !IsSwapping && Block is null && Chip is { } chip and not INonBlastingChip and not ILayered { Layer: > 1 }
        && chip.BirthDate < SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate
        && (!chip.Falling.CurrentValue || chip.IsSynchronouslyFalling);

    /// <summary>Answers each colour chip only to the first killer that asks.</summary>
    public bool CheckColorInSlotWithColorChip(Slot killer, out ItemColor color)
    {
        color = ItemColor.Unknown;
        if (Block is not null || Chip is not ColorChip chip || chip.KillerSlot.Exists())
            return false;
        color = chip.Color;
        chip.KillerSlot = killer;
        return true;
    }

    private static bool IsMarked(BaseSlotContent? content) =>
        content is IDestroyable { IsDestroying: true } or IDestroyable { IsMarkedForDestroy: true };

    /// <summary>
    /// The last arm takes every remaining number, so a new layer needs an arm of its own and a
    /// higher HitLayers.
    /// </summary>
    private BaseSlotContent? ContentInHitLayer(int layer) => layer switch
    {
        0 => OverBlockContent,
        1 => Block,
        2 => Chip,
        _ => GetDestroyableFloorContent(0),
    };

    /// <summary>A block hides all but the strongest hits.</summary>
    private bool IsHitSeen(HitReason reason) => Block is null || (reason & (HitReason.BoosterDamage | HitReason.AbsoluteExplosion)) != 0;

    /// <summary>
    /// A hit of the same time as the one in progress cannot be reserved.
    /// </summary>
    private bool IsReservingHitPossible(HitInfo hit) => IsAbleToReceiveDamage && !(IsActiveHit && CurrentHit.SameTime(hit));

    /// <summary>Marks what the reserved hits will destroy, from the top down.</summary>
    private void MarkReservedContents()
    {
        if (IsMarkedForDestroy || IsImaginary)
            return;
        var damage = ReservedDamage;
        for (var layer = 0; layer < HitLayers; layer++)
        {
            if (ContentInHitLayer(layer) is not { } content)
                continue;
            // Stops at the first layer that survives: with two reserved hits, a block of one life
            // is marked, and a chip of two lives beneath it is not, since only one damage is left.
            if (damage < content.ContentLife || content.IsIndestructibleByHits)
                return;
            var isChip = content is BaseChip;
            // A chip in the middle of a swap is left unmarked, but its life is still taken off the
            // damage below.
            if (content is IDestroyable destroyable && !(isChip && IsSwapping))
                destroyable.IsMarkedForDestroy = true;
            if (content is IBlockerForProvideMarkedForDestroyInBottomContent)
                return;
            // A conducting chip passes its damage on in full: one reserved hit marks both a chip
            // and a floor of one life each.
            if (!isChip || !_hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(content))
                damage -= content.ContentLife;
        }
    }

    private IEnumerator StartHit(HitInfo hit)
    {
        Match3SceneSubmodule.InvokeSlotBeforeHit(this, hit);
        LastStartedHit = hit;
        var content = GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false, hit);
        // Covers both no content at all and content that rejects this hit; the hit then still runs
        // its course without a target.
        if (content?.IsHitValid(hit, this) != true)
        {
            yield return StartHitWithNoTarget(hit);
        }
        else if (content is BaseSlotModifier { IsDestroyableFloor: true })
        {
            // Whoever listens applies the damage: a floor may spread over slots.
            Match3SceneSubmodule.InvokeHitReachSlotFloor(this, hit);
            yield return StartHitWithNoTarget(hit);
        }
        else
        {
            yield return StartHitToContent(content, hit);
        }
        Match3SceneSubmodule.InvokeSlotAfterHit(this, hit);
    }

    private IEnumerator StartHitToContent(BaseSlotContent content, HitInfo hit)
    {
        // Life is read only after the preparation, so content that has none left by then is not
        // hit.
        content.PrepareToHit(hit);
        CurrentHit = hit;
        try
        {
            if (content.ContentLife > 0)
                yield return content.StartHit(hit, this, isForceDestroyHit: false);
        }
        finally
        {
            // In a finally block, so that a routine that fails does not leave the slot in an
            // active hit.
            EndCurrentHit();
        }
    }

    private IEnumerator StartHitWithNoTarget(HitInfo hit)
    {
        CurrentHit = hit;
        try
        {
            // Only directional bomb explosions keep the slot in a hit for a while; others end at
            // once.
            if ((hit.Reason & HitReason.BombDirectionExplosion) != 0)
                yield return new WaitSeconds(Match3SceneSubmodule.M3Settings.HitSecondStageDuration);
        }
        finally
        {
            EndCurrentHit();
        }
    }

    private void EndCurrentHit()
    {
        // A block of several cells may have come or gone meanwhile.
        CurrentHit = _currentHit = HitInfo.Empty;
        IsSwapBlocked = false;
    }

    /// <summary>
    /// Clears the slot's own fields directly, leaving the hits kept by a covering block untouched.
    /// </summary>
    private void ForgetHits()
    {
        _currentHit = LastStartedHit = HitInfo.Empty;
        _delayedHits.Clear();
    }
}
