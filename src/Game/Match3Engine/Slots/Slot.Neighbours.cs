namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a slot lies among others, and how chips fall through it.</summary>
public sealed partial class Slot
{
    /// <summary>All sides in order, the last none.</summary>
    public Dictionary<Side, Slot?> nearSlot = [];

    /// <summary>Where chips may fall: ahead and to both diagonals.</summary>
    public Dictionary<Side, Slot?> falling = [];

    private readonly List<Side> _customBlockedMoveSides = [];

    public Slot? this[Side side] => nearSlot.GetValueOrDefault(side);

    public Side MainFallingSide { get; private set; } = Side.Bottom;

    /// <summary>The diagonals in the order the falling system prefers.</summary>
    public Side[] SidePriorities { get; } = new Side[2];

    public Side LastDiagonalOutSide { get; set; } = Side.Null;

    /// <summary>Slots whose chips fall straight into this one; kept from the first call on.</summary>
    public List<Slot> ClosestAboveSlots => throw new NotImplementedException();

    /// <summary>As above, with diagonal falls.</summary>
    public List<Slot> AboveSlots => throw new NotImplementedException();

    public bool IsGravityEnabled => _gravityLockers.Count == 0;

    public bool IsFallingInSlotBlockedPermanent => _fallingInSlotLockers.Count > 0;

    public bool IsFallingInSlotBlockedByLastDetachedContentForDelay => throw new NotImplementedException();

    public bool IsFallingInSlotBlocked => IsFallingInSlotBlockedPermanent || IsFallingInSlotBlockedByLastDetachedContentForDelay;

    public bool IsChipVisuallyInsideSlot => throw new NotImplementedException();

    public bool IsPrevChipVisuallyOutsideOfSlot => throw new NotImplementedException();

    public void ReinitializeNearSlots() => throw new NotImplementedException();

    public void SetFallingSide(Side side) => throw new NotImplementedException();

    public void CalculateFallingSlot() => throw new NotImplementedException();

    public bool HasFallingSide(Side side) => falling.ContainsKey(side) && !IsMovementBlockedFromSide(side);

    public void AddMovementBlockSide(Side side)
    {
        if (!_customBlockedMoveSides.Contains(side))
            _customBlockedMoveSides.Add(side);
    }

    public void RemoveMovementBlockSide(Side side) => _customBlockedMoveSides.Remove(side);

    public bool IsMovementBlockedFromSide(Side side) => _customBlockedMoveSides.Contains(side);

    public bool IsMovementBlockedFromSide(Slot? sideSlot) => throw new NotImplementedException();

    public bool CanGetChipFromGenerator() => throw new NotImplementedException();
}
