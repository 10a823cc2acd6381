/*
 * Decides where a chip falls under its slot's gravity and moves it there. CanChipFall asks
 * FindTarget for a slot, then checks whether chip and target are ready at this moment; TryFall
 * acts on the answer through MoveChip. When the straight way is shut, FindTarget accepts a
 * diagonal only after three searches up the field have found nothing that could fill it from
 * above. Those searches share _slotsToCheck and _seenSlots, and each restarts them with
 * BeginSearch, so one has to finish before the next begins. The field-wide questions also go
 * through FindTarget, but without the timing checks.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>
/// The usual gravity: straight ahead first, then aside. A chip moves aside only into a slot that nothing else can fill from above.
/// </summary>
public sealed class TouchAndFeelFallingTargetSlotProvider(
    BaseMatch3SceneSubmodule match3SceneSubmodule, IMatch3SessionInfoModule sessionInfoModule, Slots slots) : IFallingTargetSlotProvider
{
    // Every chip asks in every step, so searches share their lists. None may run inside another.
    private readonly List<Slot> _slotsToCheck = [];
    private readonly HashSet<Slot> _seenSlots = [];
    private readonly List<Slot> _openedSlots = [];

    public bool TryFall(Slot slot, bool hasVelocity)
    {
        if (!CanChipFall(slot, hasVelocity, out var target))
            return false;
        MoveChip(slot, target);
        return true;
    }

    /// <summary>
    /// Acts on an answer the caller already has. Only the existence of both slots is checked again,
    /// so that answer must still hold.
    /// </summary>
    public void TryFall(Slot? slot, bool canChipFall, Slot? targetSlot)
    {
        if (canChipFall && slot.Exists() && targetSlot.Exists())
            MoveChip(slot, targetSlot);
    }

    /// <summary>
    /// The velocity matters only in IsDiagonalSourceAbove, where it chooses which slots count as
    /// sources. When just the timing check at the end fails, targetSlot is set although the result
    /// is false, so go by the result.
    /// </summary>
    public bool CanChipFall(
        Slot slot, bool hasVelocity, [NotNullWhen(true)] out Slot? targetSlot, bool needSkipAsynchronousFallingChecks = false)
    {
        targetSlot = null;
        // A block bound to the chip falls along with it unless it is being hit or destroyed; any
        // other block holds the chip. A missing session fails the pattern too.
        if (!slot.Exists()
            || sessionInfoModule.CurrentSessionInfo is not { isPlaying: true, rule: { IsFallingBlocked: false } }
            || slot.falling.Count == 0
            || !slot.IsGravityEnabled
            || slot.IsUnderHiddenArea
            || slot.IsSwapping
            || slot.Chip.OrNone() is not { IsGravityBlocked: false } chip
            || slot.Block.OrNone() is { } block && (!block.IsChipBound || block.IsAffectedByHitOrDestroying))
            return false;
        // Most chips at rest stand on another one. Whoever cannot go anywhere needs no closer look.
        var target = FindTarget(slot, hasVelocity);
        // FindTarget goes by ChipLife, so it may name a slot whose chip has no life left but still
        // exists. IsFallingInSlotPossible refuses that slot until the chip is gone.
        if (target is null
            || chip.IsAffectedByHitOrDestroying
            || slot.IsReceivingDamage
            || slot.HasReservedDamage
            || !IsFallingInSlotPossible(target, needCheckChip: true, needCheckTemporaryBlockers: true))
            return false;
        targetSlot = target;
        // A synchronously falling chip goes on at once. Any other must first be seen inside its
        // slot, and one at rest also waits until the chip that left the target is seen outside it.
        return needSkipAsynchronousFallingChecks
            || chip.IsSynchronouslyFalling
            || slot.IsChipVisuallyInsideSlot && (chip.Falling.CurrentValue || target.IsPrevChipVisuallyOutsideOfSlot);
    }

    /// <summary>
    /// Uses the chip's own velocity and leaves out the timing checks of CanChipFall, so the slot is
    /// named even while the chip still has to wait.
    /// </summary>
    public Slot? GetFallBlockerSlotFromProperDirection(Slot? slot) =>
        slot.Exists() && slot.Chip.OrNone() is { } chip && FindTarget(slot, HasVelocity(chip)) is { } target && target.CanBeHit()
            ? target
            : null;

    public bool IsAnyChipAbleToFallByGravity()
    {
        foreach (var slot in slots.All)
            if (IsContentAbleToFallByGravity(slot))
                return true;
        return false;
    }

    /// <summary>
    /// Chips already falling and contents being destroyed count too, so the field can be unstable
    /// when nothing new could start to fall.
    /// </summary>
    public bool IsAnyChipUnstable()
    {
        foreach (var slot in slots.All)
            if (slot.Chip.OrNone() is { } chip && (chip.Falling.CurrentValue || chip.IsDestroying)
                || slot.Block.OrNone() is { IsDestroying: true }
                || IsContentAbleToFallByGravity(slot))
                return true;
        return false;
    }

    public bool IsSlotAvailableForFallingChip(Slot slot) =>
        IsFreeChipAbove(slot) || IsExistGeneratorAboveAtAnyDistance(slot) || IsDiagonalSourceAbove(slot, hasVelocity: false);

    /// <summary>
    /// Returns the shared list itself. The next call empties it, so use or copy the result before
    /// asking again.
    /// </summary>
    public List<Slot> GetOpenedForFallingSlots(bool needCheckChip, bool needCheckTemporaryBlockers, bool needIncludeImaginary)
    {
        _openedSlots.Clear();
        foreach (var slot in slots.All)
            if ((needIncludeImaginary || !slot.IsImaginary) && IsFallingInSlotPossible(slot, needCheckChip, needCheckTemporaryBlockers))
                _openedSlots.Add(slot);
        return _openedSlots;
    }

    /// <summary>
    /// Asks one of two sets of blockers: the passing ones, or only the permanent one. With
    /// needCheckChip false, a slot that holds a chip can still count as open.
    /// </summary>
    public bool IsFallingInSlotPossible(Slot slot, bool needCheckChip, bool needCheckTemporaryBlockers) =>
        slot.Exists()
        && !(needCheckChip && slot.Chip.Exists())
        && !slot.Block.Exists()
        && !slot.IsGenerator
        && !slot.IsUnderHiddenArea
        && !HasFallingBlockerOnTop(slot)
        && !(needCheckTemporaryBlockers
            ? slot.IsSwapping || slot.IsTargetOfChipSpawner || slot.IsFallingInSlotBlocked || slot.IsReceivingDamage || slot.HasReservedDamage
            : slot.IsFallingInSlotBlockedPermanent);

    /// <summary>
    /// The side must be among the falling sides of fromSlot, and a falling blocker on top of either
    /// slot shuts the way. A chip without life left does not. As s may be set on a false result, go
    /// by the result.
    /// </summary>
    public bool CanFallToSide(Slot fromSlot, Side toSide, [NotNullWhen(true)] out Slot? s)
    {
        s = fromSlot.Exists() && fromSlot.falling.TryGetValue(toSide, out var target) ? target.OrNone() : null;
        return s is not null
            && s.ChipLife < 1
            && !s.Block.Exists()
            && !s.IsGenerator
            && !s.IsUnderHiddenArea
            && !fromSlot.IsMovementBlockedFromSide(toSide)
            && !HasFallingBlockerOnTop(fromSlot)
            && !HasFallingBlockerOnTop(s)
            && !s.IsFallingInSlotBlocked;
    }

    /// <summary>What the reserved damage will destroy blocks no more, where it counts.</summary>
    public bool IsFallingInSlotBlockedByOverChipContent(Slot slot, bool needCheckReservedDamage)
    {
        if (slot.IsUnderHiddenArea)
            return true;
        var isFree = slot.Block.OrNone() is not { IsChipBound: false };
        // A block bound to a chip is no obstacle here, so without anything over it the slot is
        // open.
        if (isFree && !slot.OverBlockContent.Exists())
            return false;
        var reserved = needCheckReservedDamage ? slot.ReservedDamage : 0;
        // A block not bound to a chip opens the slot only when the damage covers both layers: with
        // BlockLife 1 and OverBlockLife 2, a reserved 3 gives 3 > 3 and opens it, while 2 leaves
        // it blocked.
        return HasFallingBlockerOnTop(slot) && slot.OverBlockLife > reserved
            || !isFree && slot.BlockLife + slot.OverBlockLife > reserved;
    }

    public bool IsExistGeneratorAboveAtAnyDistance(Slot targetSlot)
    {
        if (IsSource(targetSlot))
            return true;
        BeginSearch(targetSlot);
        // Reserved damage counts only for the nearest slots. Further up, a blocker shuts the way
        // until it is really gone.
        foreach (var above in targetSlot.ClosestAboveSlots)
            Look(above, needCheckReservedDamage: true);
        LookThroughTeleport(targetSlot);
        // The list grows while it is read, hence the index; a foreach would throw once Look adds a
        // slot.
        for (var i = 0; i < _slotsToCheck.Count; i++)
        {
            var slot = _slotsToCheck[i];
            if (IsSource(slot))
                return true;
            foreach (var above in slot.ClosestAboveSlots)
                Look(above, needCheckReservedDamage: false);
            LookThroughTeleport(slot);
        }
        return false;

        static bool IsSource(Slot slot) => slot.IsGenerator || slot.IsTeleportExit && slot.ConnectedTeleport.OrNone() is { CanDropChip: true };

        void LookThroughTeleport(Slot exit)
        {
            // A blocked entrance ends the way here, whereas IsFreeChipAbove goes through it
            // regardless.
            if (exit.IsTeleportExit && exit.ConnectedTeleport.OrNone()?.ParentSlot is { } entrance)
                Look(entrance, needCheckReservedDamage: false);
        }
    }

    private static bool HasVelocity(BaseChip chip) => chip.Velocity > float.Epsilon;

    private static bool HasFallingBlockerOnTop(Slot slot) =>
        slot.OverBlockContent.Exists() && slot.OverBlock is { IsFallingBlocker: true };

    /// <summary>The side a slot's chips fall to, and the diagonals in the order of preference.</summary>
    private static (Side Main, Side First, Side Second) GetFallingSides(Slot slot) =>
        slot.HasFallingSide(Side.Bottom) ? (Side.Bottom, Side.BottomRight, Side.BottomLeft)
        : slot.HasFallingSide(Side.Top) ? (Side.Top, Side.TopLeft, Side.TopRight)
        : slot.HasFallingSide(Side.Right) ? (Side.Right, Side.TopRight, Side.BottomRight)
        : slot.HasFallingSide(Side.Left) ? (Side.Left, Side.BottomLeft, Side.TopLeft)
        : (Side.Null, Side.Null, Side.Null);

    private Slot? FindTarget(Slot slot, bool hasVelocity)
    {
        var (main, first, second) = GetFallingSides(slot);
        if (main == Side.Null)
            return null;
        if (CanFallToSide(slot, main, out var straight))
            return straight;
        var ahead = slot.falling.GetValueOrDefault(main).OrNone();
        // The slot ahead is shut only for a short delay, so the chip waits for it instead of
        // turning aside.
        if (ahead is { IsFallingInSlotBlockedByLastDetachedContentForDelay: true })
            return null;
        (slot.SidePriorities[0], slot.SidePriorities[1]) = (first, second);

        // With gravity down and both diagonals open, a slot that last let a chip out to
        // BottomRight now gives BottomLeft. MoveChip records that, and the next chip goes right
        // again. If only the right is open, it is taken every time.
        var firstTarget = FindDiagonalTarget(first);
        if (firstTarget is not null && slot.LastDiagonalOutSide != first)
            return firstTarget;
        // Slots that feed both diagonals take turns.
        return FindDiagonalTarget(second) ?? firstTarget;

        // The slot ahead has the first claim: if its own content would go to the same target, this
        // chip stays. The three searches walk up the field, so they run only after the cheaper
        // checks have passed.
        Slot? FindDiagonalTarget(Side side) =>
            CanFallToSide(slot, side, out var target)
            && !target.IsImaginary
            && !(ahead is not null && target == FindNext(ahead))
            && !IsFreeChipAbove(target)
            && !IsExistGeneratorAboveAtAnyDistance(target)
            && !IsDiagonalSourceAbove(target, hasVelocity)
                ? target
                : null;
    }

    /// <summary>Where the chip of a slot would go next, whichever way its gravity points.</summary>
    private Slot? FindNext(Slot slot)
    {
        // Takes the first open side in the order of SideUtils.Straight; diagonals are not
        // considered.
        foreach (var side in SideUtils.Straight)
            if (CanFallToSide(slot, side, out var next))
                return next;
        return null;
    }

    private void MoveChip(Slot from, Slot to)
    {
        // Only a move that leaves the column, or the row under sideways gravity, is recorded. From
        // X 3 to X 4 with gravity down is diagonal; a straight fall keeps the earlier record, so
        // the turns go on where they stopped.
        var isVertical = from.MainFallingSide is Side.Top or Side.Bottom;
        if (isVertical ? to.X != from.X : to.Y != from.Y)
            from.LastDiagonalOutSide = SideUtils.ToSide(to.position - from.position);
        var chip = from.Chip!;
        // Read before the listeners are called and the chip moves, so that the block bound to the
        // chip can follow it afterwards.
        var block = from.Block.OrNone();
        match3SceneSubmodule.InvokeChipBeforeChangeParentSlotByFalling(chip, to);
        // Whoever heard of it may have taken the chip away.
        if (from.Chip != chip)
            return;
        to.Chip = chip;
        if (block is { IsChipBound: true })
            from.ChangeChipBoundBlockParentSlot(block, to);
    }

    private bool IsContentAbleToFallByGravity(Slot slot)
    {
        if (slot.Chip.OrNone() is not { } chip
            || slot.IsUnderHiddenArea
            || slot.Block.OrNone() is { IsChipBound: false })
            return false;
        // A chip that already falls needs no target. For the others a chip in the target is no
        // hindrance, since FindTarget has let through only those without life left.
        return (chip.Falling.CurrentValue
                || FindTarget(slot, hasVelocity: false) is { } target
                && IsFallingInSlotPossible(target, needCheckChip: false, needCheckTemporaryBlockers: true))
            && !chip.IsAffectedByHitOrDestroying;
    }

    /// <summary>A chip that can come down straight, from whatever distance.</summary>
    private bool IsFreeChipAbove(Slot target)
    {
        BeginSearch(target);
        foreach (var above in target.ClosestAboveSlots)
            Look(above, needCheckReservedDamage: true);
        LookThroughTeleport(target);
        for (var i = 0; i < _slotsToCheck.Count; i++)
        {
            var slot = _slotsToCheck[i];
            if (HasFreeChip(slot))
                return true;
            foreach (var above in slot.ClosestAboveSlots)
                Look(above, needCheckReservedDamage: false);
            LookThroughTeleport(slot);
        }
        return false;

        void LookThroughTeleport(Slot exit)
        {
            if (!exit.IsTeleportExit || exit.ConnectedTeleport.OrNone() is not { } teleport)
                return;
            // Both ends are added without a look at what lies on them. HasFreeChip still checks
            // the blockers before a chip there counts.
            LookAnyway(teleport.ParentSlot);
            LookAnyway(teleport.ImaginarySlot);
        }
    }

    /// <summary>A chip that can come into the column above from aside.</summary>
    private bool IsDiagonalSourceAbove(Slot target, bool hasVelocity)
    {
        BeginSearch(target);
        // Unlike the other two searches, this one does not go through teleports, and it leaves out
        // nearest slots that are blocked for good.
        foreach (var above in target.ClosestAboveSlots)
            if (!above.IsFallingInSlotBlockedPermanent)
                Look(above, needCheckReservedDamage: true);
        for (var i = 0; i < _slotsToCheck.Count; i++)
        {
            var slot = _slotsToCheck[i];
            var sources = hasVelocity ? slot.ClosestAboveSlots : slot.AboveSlots;
            // A chip counts only where its slot has sources above it; without any, the search ends
            // at that slot.
            if (sources.Count > 0 && HasFreeChip(slot))
                return true;
            foreach (var source in sources)
                Look(source, needCheckReservedDamage: false);
        }
        return false;
    }

    /// <summary>
    /// A chip being destroyed counts only while its Destroyable exists and is not yet marked for
    /// destroying.
    /// </summary>
    private bool HasFreeChip(Slot slot) =>
        slot.Chip.OrNone() is { } chip
        && !(chip.IsDestroying && chip.Destroyable is not { IsMarkedForDestroy: false })
        && !IsFallingInSlotBlockedByOverChipContent(slot, needCheckReservedDamage: false);

    private void BeginSearch(Slot target)
    {
        // The target counts as seen from the start, so no circle can bring the search back to it.
        _slotsToCheck.Clear();
        _seenSlots.Clear();
        _seenSlots.Add(target);
    }

    private void Look(Slot slot, bool needCheckReservedDamage)
    {
        if (!IsFallingInSlotBlockedByOverChipContent(slot, needCheckReservedDamage))
            LookAnyway(slot);
    }

    /// <summary>Teleports may lead in circles, so each slot is looked at once.</summary>
    private void LookAnyway(Slot? slot)
    {
        // Add returns false for a slot already seen, which is what ends the search on a circle.
        if (slot.Exists() && _seenSlots.Add(slot))
            _slotsToCheck.Add(slot);
    }
}
