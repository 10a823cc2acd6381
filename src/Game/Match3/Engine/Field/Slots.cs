/*
 * Gives access to the slots of the field by position, as a list and in two sorted orders, and
 * answers questions about the field as a whole by walking all slots. InitializeAll fills the
 * matrix and links neighbours; ResetAlignmentSlotsDictionaries must follow before the sorted
 * arrays hold anything, and again after a slot is added. ReleaseAll empties both the matrix and
 * the arrays.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Scripts.Utility;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>All slots of the running field.</summary>
public sealed class Slots
{
    private readonly SlotsMatrix _matrix = new();

    /// <summary>Most often the one that is asked about next.</summary>
    private Slot? _lastSlotWithReservedDamage;

    /// <summary>Row by row from below, then what was added to the finished field.</summary>
    public List<Slot> All => _matrix.Slots;

    public int Count => _matrix.Count;

    /// <summary>A field was built before, though it may be gone.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Rows from the top, each from left to right.</summary>
    public Slot[] TopAlignmentSlots { get; private set; } = [];

    /// <summary>Rows from the bottom, each from left to right.</summary>
    public Slot[] BottomAlignmentSlots { get; private set; } = [];

    /// <summary>Whether the player's touches reach the slots.</summary>
    public bool IsInputForAllSlotsEnabled { get; set; }

    public Slot? this[Int2 position] => _matrix[position];

    public Slot? this[int x, int y] => _matrix[x, y];

    public void InitializeAll(List<Slot> slots, Int2 designFieldSize)
    {
        // The matrix has to be filled first, since the neighbours are looked up in it.
        _matrix.InitBySlotsList(slots, designFieldSize);
        IsInitialized = true;
        foreach (var slot in slots)
        {
            foreach (var side in SideUtils.All)
                slot.nearSlot[side] = _matrix[slot.position + SideUtils.ToInt2(side)];
            // Gives Null an entry too, so that looking up a neighbour by any value of Side finds a
            // key.
            slot.nearSlot[Side.Null] = null;
        }
        // A loop of its own, so that every slot already has its neighbours when the falling slots
        // are worked out.
        foreach (var slot in All)
            slot.CalculateFallingSlot();
    }

    public void ReleaseAll()
    {
        _matrix.Clear();
        TopAlignmentSlots = [];
        BottomAlignmentSlots = [];
        // Otherwise the next question about reserved damage could be answered by a slot of the
        // released field.
        _lastSlotWithReservedDamage = null;
    }

    public bool IsAnySlotHasReservedDamage()
    {
        // The remembered slot is only a shortcut and is checked again each time. Once its damage
        // is gone, the full walk below looks for another.
        if (_lastSlotWithReservedDamage is { HasReservedDamage: true })
            return true;
        foreach (var slot in All)
        {
            if (!slot.HasReservedDamage)
                continue;
            _lastSlotWithReservedDamage = slot;
            return true;
        }
        return false;
    }

    /// <summary>
    /// A position without a slot is ignored. The press is ended after the block is set, so that a
    /// touch already begun doesn't linger.
    /// </summary>
    public void DisableSwap(Int2 point)
    {
        if (!TryGetSlot(point, out var slot))
            return;
        slot.IsSwapBlocked = true;
        slot.OnUnpress(false);
    }

    /// <summary>
    /// The block is a flag and not a count, so one call lifts it however often DisableSwap was
    /// called.
    /// </summary>
    public void EnableSwap(Int2 point)
    {
        if (TryGetSlot(point, out var slot))
            slot.IsSwapBlocked = false;
    }

    /// <summary>
    /// Right and Top are enough to visit each pair of neighbours, from its left or lower slot; Left
    /// and Bottom would name the same pairs again. Square solutions count only when the caller
    /// enables them.
    /// </summary>
    public bool IsExistAnySolutionInField(bool isSquareCombinationEnabled)
    {
        foreach (var slot in All)
            if (slot.IsExistSolutionBySide(Side.Right)
                || slot.IsExistSolutionBySide(Side.Top)
                || slot.IsExistIngredientSolution()
                || isSquareCombinationEnabled && slot.IsExistSquareSolution())
                return true;
        return false;
    }

    /// <summary>Fixes each chip to the block that fell into its slot or stands there from the start.</summary>
    public void InitializeAttachedContent()
    {
        foreach (var slot in All)
        {
            if (!slot.Chip.Exists() || slot.Block.OrNone() is not { CanBeFilledWithGravity: true } block)
                continue;
            // Reached only with both an existing chip and a block that gravity can fill; other
            // slots stay untouched.
            block.AttachedToContent = slot.Chip;
            slot.Chip.IsScalingInFalling = false;
        }
    }

    public bool IsAnySlotSwapping()
    {
        foreach (var slot in All)
            if (slot.IsSwapping)
                return true;
        return false;
    }

    /// <summary>
    /// Without ignoredSlots the comparison with true also holds for null, so every slot is tested.
    /// </summary>
    public bool IsAnySlotMatchCondition(Func<Slot, bool> condition, HashSet<Slot>? ignoredSlots = null)
    {
        foreach (var slot in All)
            if (ignoredSlots?.Contains(slot) != true && condition(slot))
                return true;
        return false;
    }

    /// <summary>
    /// Looks through all contents of each slot, not just the chip. Without a condition, the first
    /// content being destroyed is enough.
    /// </summary>
    public bool IsAnyContentDestroying(Func<BaseSlotContent, bool>? destroyingContentCondition = null)
    {
        foreach (var slot in All)
            foreach (var content in slot.GetContent())
                if (content.Destroyable is { IsDestroying: true }
                    && (destroyingContentCondition is null || destroyingContentCondition(content)))
                    return true;
        return false;
    }

    /// <summary>A chip or block takes the place of an ordinary chip, a modifier goes where there is none of its kind.</summary>
    public Slot? GetRandomSlotForSpawn(BaseSlotContent reference) => All.FindAll(slot => reference switch
    {
        BaseChip or BaseBlock => !slot.Block.Exists() && slot.Chip.OrNone() is IDefaultSlotContent,
        BaseSlotModifier => !slot.HasModifier(modifier => modifier.GetType() == reference.GetType()),
        _ => true,
    }).GetRandom();

    /// <summary>
    /// The arrays are snapshots in a fixed order and don't follow later changes of All.
    /// </summary>
    public void ResetAlignmentSlotsDictionaries()
    {
        TopAlignmentSlots = Sort(new Int2TopLeftComparer());
        BottomAlignmentSlots = Sort(new Int2BottomLeftComparer());
    }

    /// <summary>
    /// Null when the position has no slot, the slot is gone or it holds no such chip.
    /// </summary>
    public MockColorChip? GetMockFromSlot(Int2 slotPosition) => this[slotPosition].OrNone()?.MockInitializationChip;

    /// <summary>Counts each chip for the first killer that asks.</summary>
    public Dictionary<ItemColor, int> CollectDestroyChipsInfo(IEnumerable<Int2> points, Slot killer) =>
        CollectDestroyChipsInfo(points.Select(point => this[point]).OfType<Slot>(), killer);

    /// <summary>
    /// Slots that fail the colour check are left out. A colour met for the first time starts from
    /// 0, so three slots of one colour and one of another give counts of 3 and 1.
    /// </summary>
    public Dictionary<ItemColor, int> CollectDestroyChipsInfo(IEnumerable<Slot> slots, Slot killer)
    {
        var counts = new Dictionary<ItemColor, int>();
        foreach (var slot in slots)
            if (slot.CheckColorInSlotWithColorChip(killer, out var color))
                counts[color] = counts.GetValueOrDefault(color) + 1;
        return counts;
    }

    /// <summary>
    /// The slot is checked as its own killer, so the result has at most one colour, with a count of
    /// 1.
    /// </summary>
    public Dictionary<ItemColor, int> CollectDestroyChipsInfo(Slot checkedSlot) => CollectDestroyChipsInfo([checkedSlot], checkedSlot);

    /// <summary>Its neighbours are not told.</summary>
    public void Add(Slot slot) => _matrix.Add(slot);

    public bool HasSlot(Int2 position) => _matrix.HasSlot(position);

    public bool TryGetSlot(Int2 position, [NotNullWhen(true)] out Slot? slot) => _matrix.TryGetSlot(position, out slot);

    public bool IsInDesignFieldRect(Int2 position) => _matrix.IsInDesignFieldRect(position);

    public List<Int2> ToCoordsList() => _matrix.ToCoordsList();

    private Slot[] Sort(IComparer<Int2> order) => [.. All.OrderBy(slot => slot.position, order)];
}
