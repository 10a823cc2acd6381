/*
 * Keeps three separate restrictions on player input: slots that refuse taps, slots that refuse
 * bonus activation by tap, and pairs of positions that refuse a swap. Setters check the blocker,
 * and those that take a position check it too, so a bad argument is logged and changes nothing.
 * Swaps need two things to be refused: the pair must be in _swapBlocker and IsAnySwapBlock must be
 * on. Setting or removing a pair updates that switch, while BlockSwapOnField fills the list
 * without touching it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Forbids the player single taps and swaps, for tutorials. A restriction does not count who asked for it.</summary>
public sealed class FieldBlockers(Slots slots)
{
    private readonly HashSet<Slot> _tapBlockers = [];
    private readonly HashSet<Slot> _tapBonusActivationBlockers = [];
    /// <summary>
    /// Despite the word "exception" in the method names, these are the refused pairs; a pair that
    /// is not listed is allowed.
    /// </summary>
    private readonly List<SwapSlotsData> _swapBlocker = [];

    /// <summary>Without it, no swap is refused.</summary>
    public bool IsAnySwapBlock { get; set; }

    public void SetTapBlocker(Int2 position, object? blocker)
    {
        // The check must come first, as the indexer's result is taken as non-null.
        if (CheckSlotPosition(position))
            SetTapBlocker(slots[position]!, blocker);
    }

    public void SetTapBlocker(Slot slot, object? blocker) => Block(_tapBlockers, slot, blocker);

    public void SetTapBlockToAllSlots(object? blocker) => slots.All.ForEach(slot => SetTapBlocker(slot, blocker));

    public void RemoveTapBlocker(Int2 position)
    {
        if (CheckSlotPosition(position))
            RemoveTapBlocker(slots[position]!);
    }

    public void RemoveTapBlocker(Slot slot) => _tapBlockers.Remove(slot);

    public void RemoveAllTapBlockers() => _tapBlockers.Clear();

    public bool IsTapBlocked(Slot? slot) => slot.Exists() && _tapBlockers.Contains(slot);

    public bool IsAnyTapBlockersExists() => IsAnyLeft(_tapBlockers);

    public void SetTapBonusActivation(Int2 position, object? blocker)
    {
        if (CheckSlotPosition(position))
            SetTapBonusActivation(slots[position]!, blocker);
    }

    public void SetTapBonusActivation(Slot slot, object? blocker) => Block(_tapBonusActivationBlockers, slot, blocker);

    public void RemoveDoubleTapBlocker(Int2 position)
    {
        if (CheckSlotPosition(position))
            RemoveDoubleTapBlocker(slots[position]!);
    }

    public void RemoveDoubleTapBlocker(Slot slot) => _tapBonusActivationBlockers.Remove(slot);

    public void RemoveAllDoubleTapBlockers() => _tapBonusActivationBlockers.Clear();

    public bool IsTapBonusActivationBlocked(Slot? slot) => slot.Exists() && _tapBonusActivationBlockers.Contains(slot);

    public bool IsAnyDoubleTapBlockersExists() => IsAnyLeft(_tapBonusActivationBlockers);

    /// <summary>
    /// Both positions must hold a slot and the blocker must exist, or neither the list nor the
    /// switch changes.
    /// </summary>
    public void SetSwapBlockerException(Int2 firstPosition, Int2 secondPosition, object? blocker)
    {
        if (!CheckSlotPosition(firstPosition) || !CheckSlotPosition(secondPosition) || !IsBlockerThere(blocker))
            return;
        var swap = new SwapSlotsData(firstPosition, secondPosition);
        if (!_swapBlocker.Contains(swap))
            _swapBlocker.Add(swap);
        // Switched on even if the pair was listed already, which also brings into force all pairs
        // that BlockSwapOnField has prepared.
        IsAnySwapBlock = true;
    }

    public void SetSwapBlockerException(Slot firstSlot, Slot secondSlot, object? blocker) =>
        SetSwapBlockerException(firstSlot.position, secondSlot.position, blocker);

    public void RemoveSwapBlockerException(Int2 firstPosition, Int2 secondPosition)
    {
        if (CheckSlotPosition(firstPosition) && CheckSlotPosition(secondPosition))
            RemoveSwapBlockerException(new SwapSlotsData(firstPosition, secondPosition));
    }

    /// <summary>
    /// Goes straight to the pair without checking positions, unlike the overload above, so nothing
    /// is logged for slots that have left the field.
    /// </summary>
    public void RemoveSwapBlockerException(Slot firstSlot, Slot secondSlot) =>
        RemoveSwapBlockerException(new SwapSlotsData(firstSlot, secondSlot));

    /// <summary>What is still refused takes effect with this call.</summary>
    public void RemoveSwapBlockerException(SwapSlotsData swap)
    {
        _swapBlocker.RemoveAll(blocked => blocked == swap);
        // The switch follows what is left: with 7 prepared pairs, allowing one turns refusal on
        // for the other 6, and allowing the last one turns it off.
        IsAnySwapBlock = IsAnySwapBlockerExceptionExists();
    }

    public void RemoveAllSwapBlockerExceptions()
    {
        _swapBlocker.Clear();
        IsAnySwapBlock = false;
    }

    public void RemoveAll()
    {
        RemoveAllTapBlockers();
        RemoveAllDoubleTapBlockers();
        RemoveAllSwapBlockerExceptions();
    }

    /// <summary>Prepares to refuse every swap. It takes effect when the first of them is set or allowed.</summary>
    public void BlockSwapOnField(SessionInfo sessionInfo)
    {
        // Pairs set earlier are dropped, but the switch stays as it is. If it is already on, the
        // new pairs are refused at once.
        _swapBlocker.Clear();
        var (width, height) = (sessionInfo.Design.Width, sessionInfo.Design.Height);
        // Each pair of neighbours is listed once, first those side by side, then those one above
        // the other. A field of 3 by 2 gives 2*2 = 4 and 3*1 = 3, so 7 pairs. Positions without a
        // slot are included, as only the size is consulted.
        for (var x = 0; x < width - 1; x++)
            for (var y = 0; y < height; y++)
                _swapBlocker.Add(new SwapSlotsData(new Int2(x, y), new Int2(x + 1, y)));
        for (var x = 0; x < width; x++)
            for (var y = 1; y < height; y++)
                _swapBlocker.Add(new SwapSlotsData(new Int2(x, y - 1), new Int2(x, y)));
    }

    public bool IsSwapBlocked(Slot firstSlot, Slot secondSlot) => IsAnySwapBlock && IsSwapBlockerException(firstSlot, secondSlot);

    /// <summary>The refused swap of the two, whichever way round, or else a new one.</summary>
    public SwapSlotsData GetSwapBlockerException(Slot firstSlot, Slot secondSlot)
    {
        // Callers get a usable value either way, so a result does not prove that the swap is
        // refused; IsSwapBlocked tells that.
        var swap = new SwapSlotsData(firstSlot, secondSlot);
        var index = _swapBlocker.IndexOf(swap);
        return index < 0 ? swap : _swapBlocker[index];
    }

    /// <summary>
    /// Looks only at the list and ignores the switch, so it is also true for pairs that are
    /// prepared but not yet in force.
    /// </summary>
    public bool IsSwapBlockerException(Slot firstSlot, Slot secondSlot) => _swapBlocker.Contains(new SwapSlotsData(firstSlot, secondSlot));

    public bool IsAnySwapBlockerExceptionExists()
    {
        // This query also changes the list: empty pairs are dropped first, so that they cannot
        // keep the switch on.
        _swapBlocker.RemoveAll(blocked => blocked == SwapSlotsData.Empty);
        return _swapBlocker.Count > 0;
    }

    public bool CheckSlotPosition(Int2 position)
    {
        if (slots.HasSlot(position))
            return true;
        Log.Warning($"There is no slot with position: {position}");
        return false;
    }

    /// <summary>
    /// The blocker is only checked for existence and not stored, so a single removal lifts the
    /// restriction however often it was set.
    /// </summary>
    private static void Block(HashSet<Slot> blocked, Slot slot, object? blocker)
    {
        if (IsBlockerThere(blocker))
            blocked.Add(slot);
    }

    private static bool IsBlockerThere(object? blocker)
    {
        if (blocker.Exists())
            return true;
        Log.Error("Blocker is null!");
        return false;
    }

    /// <summary>
    /// Slots that no longer exist may still be in the set, so its count alone would not answer the
    /// question.
    /// </summary>
    private static bool IsAnyLeft(HashSet<Slot> blocked)
    {
        foreach (var slot in blocked)
            if (slot.Exists())
                return true;
        return false;
    }
}
