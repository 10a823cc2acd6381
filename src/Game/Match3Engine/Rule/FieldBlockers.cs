namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Forbids the player single taps and swaps, for tutorials. Who forbids is not remembered: one call allows again.</summary>
public sealed class FieldBlockers(Slots slots)
{
    private readonly HashSet<Slot> _tapBlockers = [];
    private readonly HashSet<Slot> _tapBonusActivationBlockers = [];
    private readonly HashSet<SwapSlotsData> _swapBlockers = [];

    /// <summary>Whether the forbidden swaps count.</summary>
    public bool IsAnySwapBlock { get; set; }

    public void SetTapBlocker(Int2 position, object blocker)
    {
        if (CheckSlotPosition(position))
            SetTapBlocker(slots[position]!, blocker);
    }

    public void SetTapBlocker(Slot slot, object blocker)
    {
        if (CheckBlocker(blocker))
            _tapBlockers.Add(slot);
    }

    public void SetTapBlockToAllSlots(object blocker)
    {
        foreach (var slot in slots.All)
            SetTapBlocker(slot, blocker);
    }

    public void RemoveTapBlocker(Int2 position)
    {
        if (CheckSlotPosition(position))
            RemoveTapBlocker(slots[position]!);
    }

    public void RemoveTapBlocker(Slot slot) => _tapBlockers.Remove(slot);

    public void RemoveAllTapBlockers() => _tapBlockers.Clear();

    public bool IsTapBlocked(Slot? slot) => slot is not null && _tapBlockers.Contains(slot);

    public bool IsAnyTapBlockersExists() => _tapBlockers.Any(slot => slot.Exists());

    public void SetTapBonusActivation(Int2 position, object blocker)
    {
        if (CheckSlotPosition(position))
            SetTapBonusActivation(slots[position]!, blocker);
    }

    public void SetTapBonusActivation(Slot slot, object blocker)
    {
        if (CheckBlocker(blocker))
            _tapBonusActivationBlockers.Add(slot);
    }

    public void RemoveDoubleTapBlocker(Int2 position)
    {
        if (CheckSlotPosition(position))
            RemoveDoubleTapBlocker(slots[position]!);
    }

    public void RemoveDoubleTapBlocker(Slot slot) => _tapBonusActivationBlockers.Remove(slot);

    public void RemoveAllDoubleTapBlockers() => _tapBonusActivationBlockers.Clear();

    public bool IsTapBonusActivationBlocked(Slot slot) => _tapBonusActivationBlockers.Contains(slot);

    public bool IsAnyDoubleTapBlockersExists() => _tapBonusActivationBlockers.Any(slot => slot.Exists());

    public void SetSwapBlockerException(Int2 firstPosition, Int2 secondPosition, object blocker)
    {
        if (!CheckSlotPosition(firstPosition) || !CheckSlotPosition(secondPosition) || !CheckBlocker(blocker))
            return;
        _swapBlockers.Add(new SwapSlotsData(firstPosition, secondPosition));
        IsAnySwapBlock = true;
    }

    public void SetSwapBlockerException(Slot firstSlot, Slot secondSlot, object blocker) =>
        SetSwapBlockerException(firstSlot.position, secondSlot.position, blocker);

    public void RemoveSwapBlockerException(Int2 firstPosition, Int2 secondPosition)
    {
        if (CheckSlotPosition(firstPosition) && CheckSlotPosition(secondPosition))
            RemoveSwapBlockerException(new SwapSlotsData(firstPosition, secondPosition));
    }

    public void RemoveSwapBlockerException(Slot firstSlot, Slot secondSlot) =>
        RemoveSwapBlockerException(new SwapSlotsData(firstSlot, secondSlot));

    /// <summary>From here on those that are left count.</summary>
    public void RemoveSwapBlockerException(SwapSlotsData swap)
    {
        _swapBlockers.Remove(swap);
        IsAnySwapBlock = IsAnySwapBlockerExceptionExist();
    }

    public void RemoveAllSwapBlockerExceptions()
    {
        _swapBlockers.Clear();
        IsAnySwapBlock = false;
    }

    /// <summary>Lists all swaps of neighbours. They count once the first of them is allowed, or another one forbidden.</summary>
    public void BlockSwapOnField(SessionInfo sessionInfo)
    {
        _swapBlockers.Clear();
        for (var x = 0; x < sessionInfo.Design.Width; x++)
            for (var y = 0; y < sessionInfo.Design.Height; y++)
            {
                var cell = new Int2(x, y);
                if (x > 0)
                    _swapBlockers.Add(new SwapSlotsData(cell + Int2.Left, cell));
                if (y > 0)
                    _swapBlockers.Add(new SwapSlotsData(cell + Int2.Down, cell));
            }
    }

    public bool IsSwapBlocked(Slot firstSlot, Slot secondSlot) => IsAnySwapBlock && IsSwapBlockerException(firstSlot, secondSlot);

    public SwapSlotsData GetSwapBlockerException(Slot firstSlot, Slot secondSlot)
    {
        var swap = new SwapSlotsData(firstSlot, secondSlot);
        return _swapBlockers.TryGetValue(swap, out var known) ? known : swap;
    }

    public bool IsSwapBlockerException(Slot firstSlot, Slot secondSlot) => _swapBlockers.Contains(new SwapSlotsData(firstSlot, secondSlot));

    public bool IsAnySwapBlockerExceptionExist() => _swapBlockers.Count > 0;

    public bool CheckSlotPosition(Int2 position)
    {
        if (slots.HasSlot(position))
            return true;
        Log.Warning($"There is no slot with position: {position}");
        return false;
    }

    private static bool CheckBlocker(object? blocker)
    {
        if (blocker is null)
            Log.Error("Blocker is null!");
        return blocker is not null;
    }
}
