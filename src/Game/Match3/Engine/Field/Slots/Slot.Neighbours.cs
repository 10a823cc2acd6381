using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a slot lies among others, and how chips fall through it.</summary>
public sealed partial class Slot
{
    /// <summary>All sides in order, the last none.</summary>
    public Dictionary<Side, Slot?> nearSlot = [];

    /// <summary>Where chips may fall: ahead and to both diagonals.</summary>
    public Dictionary<Side, Slot?> falling = [];

    private readonly List<Side> _customBlockedMoveSides = [];
    private List<Slot>? _closestAboveSlots;
    private List<Slot>? _aboveSlots;
    private double _lastFallBlockerDetachTime = double.NegativeInfinity;

    public Slot? this[Side side] => nearSlot.GetValueOrDefault(side);

    public Side MainFallingSide { get; private set; } = Side.Bottom;

    /// <summary>The diagonals in the order the falling system prefers.</summary>
    public Side[] SidePriorities { get; } = new Side[2];

    public Side LastDiagonalOutSide { get; set; } = Side.Null;

    /// <summary>Takes the chips that fall ahead in place of the neighbour there, so that another part of the field may lie below a teleport.</summary>
    public Slot? FallingExit { get; set; }

    /// <summary>Slots whose chips fall straight into this one; kept from the first call on.</summary>
    public List<Slot> ClosestAboveSlots => _closestAboveSlots ??= FindSlotsAbove(0);

    /// <summary>As above, with diagonal falls.</summary>
    public List<Slot> AboveSlots => _aboveSlots ??= FindSlotsAbove(1);

    public bool IsGravityEnabled => _gravityLockers.Count == 0;

    public bool IsFallingInSlotBlockedPermanent => _fallingInSlotLockers.Count > 0;

    public bool IsFallingInSlotBlockedByLastDetachedContentForDelay =>
        GameTime.Scaled.Now - _lastFallBlockerDetachTime
        < Match3SceneSubmodule.M3Settings.SlotForFallingFreeDelayAfterFallBlockerContentDetach;

    public bool IsFallingInSlotBlocked => IsFallingInSlotBlockedPermanent || IsFallingInSlotBlockedByLastDetachedContentForDelay;

    public bool IsChipVisuallyInsideSlot =>
        Chip is { } chip && FlatSquaredDistanceTo(chip) <= chip.SqrSlotOutOffset;

    public bool IsPrevChipVisuallyOutsideOfSlot => _previousChip.OrNone() is not { IsActiveContent: true } chip
        || Vector3.DistanceSquared(Transform.Position, chip.Transform.Position) >= chip.SqrSlotOutOffset;

    /// <summary>Looks for the neighbours anew, and for the way down in the whole field.</summary>
    public void ReinitializeNearSlots()
    {
        nearSlot.Clear();
        foreach (var side in SideUtils.All)
            nearSlot.Add(side, _slots[position + SideUtils.ToInt2(side)]);
        nearSlot.Add(Side.Null, null);
        foreach (var slot in _slots.All)
            slot.CalculateFallingSlot();
    }

    /// <summary>Chips fall to a straight side.</summary>
    public void SetFallingSide(Side side)
    {
        var turnToFirstDiagonal = side is Side.Right or Side.Top ? -1 : 1;
        falling.Clear();
        falling.Add(side, null);
        falling.Add(SideUtils.Rotate(side, turnToFirstDiagonal), null);
        falling.Add(SideUtils.Rotate(side, -turnToFirstDiagonal), null);
        MainFallingSide = side;
    }

    /// <summary>Chips stay where they are.</summary>
    public void StopFalling() => falling.Clear();

    /// <summary>Whether chips fall straight from here into the other slot, also through teleports.</summary>
    public bool IsAbove(Slot other)
    {
        var passed = new HashSet<Slot>();
        for (var slot = this; slot is not null && passed.Add(slot); slot = slot.NextBelow)
            if (slot == other)
                return true;
        return false;
    }

    public void CalculateFallingSlot()
    {
        foreach (var side in falling.Keys)
            falling[side] = side == MainFallingSide && FallingExit.Exists() ? FallingExit : this[side].OrNone();
    }

    public bool HasFallingSide(Side side) => falling.ContainsKey(side) && !IsMovementBlockedFromSide(side);

    public void AddMovementBlockSide(Side side)
    {
        if (!_customBlockedMoveSides.Contains(side))
            _customBlockedMoveSides.Add(side);
    }

    public void RemoveMovementBlockSide(Side side) => _customBlockedMoveSides.Remove(side);

    public bool IsMovementBlockedFromSide(Side side) => _customBlockedMoveSides.Contains(side);

    public bool IsMovementBlockedFromSide(Slot? sideSlot) =>
        sideSlot is not null && nearSlot.ContainsValue(sideSlot) && IsMovementBlockedFromSide(SideUtils.ToSide(sideSlot.position - position));

    /// <summary>Searches upwards, also through teleports, until a generator or only closed ways are left.</summary>
    public bool CanGetChipFromGenerator()
    {
        if (IsClosedForGenerators)
            return false;
        var found = new HashSet<Slot> { this };
        var open = new Queue<Slot>(found);
        while (open.TryDequeue(out var slot))
        {
            if (slot.IsGenerator)
                return true;
            foreach (var above in slot.AboveSlots)
                Visit(above);
            if (slot.IsTeleportExit)
                Visit(slot.ConnectedTeleport.OrNone()?.ParentSlot);
        }
        return false;

        void Visit(Slot? slot)
        {
            if (slot.Exists() && !slot.IsClosedForGenerators && found.Add(slot))
                open.Enqueue(slot);
        }
    }

    private Slot? NextBelow => FindModifier<Teleport>()?.Exit.OrNone()
        ?? (IsMovementBlockedFromSide(MainFallingSide) ? null : falling.GetValueOrDefault(MainFallingSide).OrNone());

    private bool IsClosedForGenerators => Block is { IsChipBound: false };

    private float FlatSquaredDistanceTo(BaseSlotContent content)
    {
        var offset = Transform.Position - content.Transform.Position;
        return offset.X * offset.X + offset.Y * offset.Y;
    }

    /// <summary>Neighbours whose chips fall into this slot, up to some steps beside the way they mainly fall.</summary>
    private List<Slot> FindSlotsAbove(int diagonals)
    {
        var above = new List<Slot>();
        foreach (var neighbour in nearSlot.Values)
        {
            if (!neighbour.Exists())
                continue;
            for (var step = -diagonals; step <= diagonals; step++)
            {
                // Not wrapped around: what falls to the right does not count for the slot at its lower right.
                var side = neighbour.MainFallingSide + step;
                if (side >= 0 && neighbour.HasFallingSide(side) && neighbour.falling[side] == this)
                    above.Add(neighbour);
            }
        }
        return above;
    }

    private void ForgetNeighbours()
    {
        nearSlot.Clear();
        falling.Clear();
        _customBlockedMoveSides.Clear();
        _closestAboveSlots = _aboveSlots = null;
        _lastFallBlockerDetachTime = double.NegativeInfinity;
        LastDiagonalOutSide = Side.Null;
        FallingExit = null;
    }
}
