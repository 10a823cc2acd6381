/*
 * Offers the calls that forbid taps, bonus activation by tap, and swaps on chosen cells. Cells are
 * addressed by position: an overload that takes a Slot just reads its position and hands it to the
 * Int2 overload, so both forms mean the same cell. Setting a block or an exception takes a blocker
 * object, while removing one takes the place alone. Swaps have exceptions for a pair of cells, and
 * IsAnySwapBlock is a separate flag beside them.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Forbids the player single taps and swaps, for tutorials.</summary>
public sealed class FieldBlockers(Slots slots)
{
    /// <summary>
    /// Starts false and holds what was last written to it. The overloads below that take slots
    /// neither read nor change it.
    /// </summary>
    public bool IsAnySwapBlock { get; set; }

    public void SetTapBlocker(Int2 position, object blocker) => throw new NotImplementedException();

    /// <summary>
    /// The slot must not be null, since its position is read here. The position is taken at the
    /// time of the call, and the slot itself is not passed on.
    /// </summary>
    public void SetTapBlocker(Slot slot, object blocker) => SetTapBlocker(slot.position, blocker);

    public void SetTapBlockToAllSlots(object blocker) => throw new NotImplementedException();

    public void RemoveTapBlocker(Int2 position) => throw new NotImplementedException();

    public void RemoveTapBlocker(Slot slot) => RemoveTapBlocker(slot.position);

    public void RemoveAllTapBlockers() => throw new NotImplementedException();

    public bool IsTapBlocked(Slot slot) => throw new NotImplementedException();

    public bool IsAnyTapBlockersExists() => throw new NotImplementedException();

    public void SetTapBonusActivation(Int2 position, object blocker) => throw new NotImplementedException();

    public void SetTapBonusActivation(Slot slot, object blocker) => SetTapBonusActivation(slot.position, blocker);

    public void RemoveDoubleTapBlocker(Int2 position) => throw new NotImplementedException();

    public void RemoveDoubleTapBlocker(Slot slot) => RemoveDoubleTapBlocker(slot.position);

    public void RemoveAllDoubleTapBlockers() => throw new NotImplementedException();

    public bool IsTapBonusActivationBlocked(Slot slot) => throw new NotImplementedException();

    public bool IsAnyDoubleTapBlockersExists() => throw new NotImplementedException();

    public void SetSwapBlockerException(Int2 firstPosition, Int2 secondPosition, object blocker) => throw new NotImplementedException();

    /// <summary>
    /// Keeps the order of the pair: the first slot's position goes first and the second's goes
    /// second. Both slots must be given.
    /// </summary>
    public void SetSwapBlockerException(Slot firstSlot, Slot secondSlot, object blocker) =>
        SetSwapBlockerException(firstSlot.position, secondSlot.position, blocker);

    public void RemoveSwapBlockerException(Int2 firstPosition, Int2 secondPosition) => throw new NotImplementedException();

    public void RemoveSwapBlockerException(Slot firstSlot, Slot secondSlot) =>
        RemoveSwapBlockerException(firstSlot.position, secondSlot.position);

    /// <summary>
    /// Goes through two steps: the swap is split into its two slots, then the overload above turns
    /// those into positions.
    /// </summary>
    public void RemoveSwapBlockerException(SwapSlotsData swap) => RemoveSwapBlockerException(swap.FirstSlot, swap.SecondSlot);

    public void RemoveAllSwapBlockerExceptions() => throw new NotImplementedException();

    public void BlockSwapOnField(SessionInfo sessionInfo) => throw new NotImplementedException();

    public bool IsSwapBlocked(Slot firstSlot, Slot secondSlot) => throw new NotImplementedException();

    public SwapSlotsData GetSwapBlockerException(Slot firstSlot, Slot secondSlot) => throw new NotImplementedException();

    public bool IsSwapBlockerException(Slot firstSlot, Slot secondSlot) => throw new NotImplementedException();

    public bool IsAnySwapBlockerExceptionExist() => throw new NotImplementedException();

    public bool CheckSlotPosition(Int2 position) => throw new NotImplementedException();
}
