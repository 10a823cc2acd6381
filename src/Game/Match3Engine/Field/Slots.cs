/*
 * Gives the rest of the game one shared access point to the slots of the field: by cell, as lists
 * in row order, and through questions about the whole field. Match3Field and
 * TouchAndFeelFallingTargetSlotProvider receive it through their constructors, and generated
 * contents such as AntiGravitation and HiddenObject have it injected. InitializeAll and ReleaseAll
 * frame its use for one field. The two row arrays start empty, so looping over them before they
 * are filled does nothing.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>All slots of the running field.</summary>
public sealed class Slots
{
    /// <summary>
    /// A read-only view for callers, who have to go through Add or InitializeAll to bring in slots.
    /// </summary>
    public IReadOnlyList<Slot> All => throw new NotImplementedException();

    public int Count => throw new NotImplementedException();

    public bool IsInitialized => throw new NotImplementedException();

    /// <summary>Rows from the top, each from left to right.</summary>
    public Slot[] TopAlignmentSlots { get; private set; } = [];

    /// <summary>Rows from the bottom, each from left to right.</summary>
    public Slot[] BottomAlignmentSlots { get; private set; } = [];

    /// <summary>Whether the player's touches reach the slots.</summary>
    public bool IsInputForAllSlotsEnabled { get; set; }

    /// <summary>
    /// Null is a possible answer, so a caller that steps to a neighbouring cell has to check it
    /// before use.
    /// </summary>
    public Slot? this[Int2 position] => throw new NotImplementedException();

    /// <summary>
    /// Forwards to the indexer above, so slots[2, 3] and slots[new Int2(2, 3)] give the same
    /// answer.
    /// </summary>
    public Slot? this[int x, int y] => this[new Int2(x, y)];

    /// <summary>
    /// The design size is passed apart from the slots, because slots may also lie beside the
    /// design's rectangle and the list alone does not tell its size.
    /// </summary>
    public void InitializeAll(List<Slot> slots, Int2 designFieldSize) => throw new NotImplementedException();

    public void ReleaseAll() => throw new NotImplementedException();

    public bool IsAnySlotHasReservedDamage() => throw new NotImplementedException();

    public void DisableSwap(Int2 point) => throw new NotImplementedException();

    public void EnableSwap(Int2 point) => throw new NotImplementedException();

    public bool IsExistAnySolutionInField(bool isSquareCombinationEnabled) => throw new NotImplementedException();

    public void InitializeAttachedContent() => throw new NotImplementedException();

    public bool IsAnySlotSwapping() => throw new NotImplementedException();

    /// <summary>
    /// Leaving out ignoredSlots passes null, not an empty set.
    /// </summary>
    public bool IsAnySlotMatchCondition(Func<Slot, bool> condition, HashSet<Slot>? ignoredSlots = null) =>
        throw new NotImplementedException();

    public bool IsAnyContentDestroying(Func<BaseSlotContent, bool>? destroyingContentCondition = null) =>
        throw new NotImplementedException();

    public Slot? GetRandomSlotForSpawn(BaseSlotContent reference) => throw new NotImplementedException();

    public void ResetAlignmentSlotsDictionaries() => throw new NotImplementedException();

    public MockColorChip? GetMockFromSlot(Int2 slotPosition) => throw new NotImplementedException();

    /// <summary>Counts each chip for the first killer that asks.</summary>
    public Dictionary<ItemColor, int> CollectDestroyChipsInfo(IEnumerable<Int2> points, Slot killer) => throw new NotImplementedException();

    /// <summary>
    /// The result is keyed by ItemColor, so chips of one color share one number.
    /// </summary>
    public Dictionary<ItemColor, int> CollectDestroyChipsInfo(IEnumerable<Slot> slots, Slot killer) => throw new NotImplementedException();

    public Dictionary<ItemColor, int> CollectDestroyChipsInfo(Slot checkedSlot) => throw new NotImplementedException();

    public void Add(Slot slot) => throw new NotImplementedException();

    /// <summary>
    /// Asks TryGetSlot and drops the slot, so both agree on which cells are filled. Use TryGetSlot
    /// directly when the slot is needed too, which saves a second lookup.
    /// </summary>
    public bool HasSlot(Int2 position) => TryGetSlot(position, out _);

    public bool TryGetSlot(Int2 position, [NotNullWhen(true)] out Slot? slot) => throw new NotImplementedException();

    public bool IsInDesignFieldRect(Int2 position) => throw new NotImplementedException();

    public List<Int2> ToCoordsList() => throw new NotImplementedException();
}
