/*
 * Maps field cells to slots through a dense array that covers just the bounding box of the slots,
 * so cells with negative coordinates or beyond the design size work too. Lookups add
 * _fieldMatrixOffset to a cell and test the result against _matrixSize before they touch the
 * array. InitBySlotsList fills everything through Rebuild, which sizes the array and then calls
 * Add for each slot; Add in turn calls Rebuild when a slot lies outside. Array, size, offset,
 * Slots and Count have to change together.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The slots by their cells, also beside the design's rectangle.</summary>
public sealed class SlotsMatrix
{
    private Slot?[,] _matrix = new Slot?[0, 0];
    private Int2 _matrixSize;

    /// <summary>Leads from a cell of the field to its place in the matrix.</summary>
    private Int2 _fieldMatrixOffset;

    private Int2 _designFieldSize;

    /// <summary>In the order in which they were added.</summary>
    public List<Slot> Slots { get; } = [];

    /// <summary>
    /// Counts the occupied cells, so a second slot on a taken cell adds to Slots but not here.
    /// </summary>
    public int Count { get; private set; }

    public Slot? this[int x, int y] => GetSlot(new Int2(x, y));

    public Slot? this[Int2 position] => GetSlot(position);

    public void InitBySlotsList(List<Slot> slots, Int2 designFieldSize)
    {
        _designFieldSize = designFieldSize;
        Rebuild(slots);
    }

    public void SetMatrixSizeAndOffsetBySlots(List<Slot> slots)
    {
        if (slots.Count == 0)
        {
            (_matrixSize, _fieldMatrixOffset) = (Int2.Zero, Int2.Zero);
            return;
        }
        // With cells from (-1, 0) to (7, 8) the size becomes (9, 9) and the offset (1, 0), so cell
        // (-1, 0) lands at index (0, 0).
        var min = new Int2(slots.Min(slot => slot.X), slots.Min(slot => slot.Y));
        var max = new Int2(slots.Max(slot => slot.X), slots.Max(slot => slot.Y));
        _matrixSize = max - min + Int2.One;
        _fieldMatrixOffset = -min;
    }

    public void Clear()
    {
        _matrix = new Slot?[0, 0];
        (_matrixSize, _fieldMatrixOffset, _designFieldSize) = (Int2.Zero, Int2.Zero, Int2.Zero);
        Slots.Clear();
        Count = 0;
    }

    /// <summary>The matrix grows for a slot that lies outside.</summary>
    public void Add(Slot slot)
    {
        var index = slot.position + _fieldMatrixOffset;
        if (!IsInMatrix(index))
        {
            // The slot goes into a new list, because Rebuild empties Slots before it reads its
            // argument. The rebuilt box covers the slot, so the inner Add doesn't come back here.
            Rebuild([.. Slots, slot]);
            return;
        }
        if (_matrix[index.x, index.y] is null)
            Count++;
        _matrix[index.x, index.y] = slot;
        Slots.Add(slot);
    }

    public Slot? GetSlot(Int2 position)
    {
        var index = position + _fieldMatrixOffset;
        return IsInMatrix(index) ? _matrix[index.x, index.y] : null;
    }

    public bool TryGetSlot(Int2 position, [NotNullWhen(true)] out Slot? slot)
    {
        slot = GetSlot(position);
        return slot.Exists();
    }

    public bool HasSlot(Int2 position) => TryGetSlot(position, out _);

    public bool IsInDesignFieldRect(Int2 position) => position.IsItHit(0, 0, _designFieldSize.x - 1, _designFieldSize.y - 1);

    public bool IsInMatrix(Int2 matrixPosition) => matrixPosition.IsItHit(0, 0, _matrixSize.x - 1, _matrixSize.y - 1);

    /// <summary>
    /// Throws if two slots share a position.
    /// </summary>
    public Dictionary<Int2, Slot> ToDictionary() => Slots.ToDictionary(slot => slot.position);

    public List<Int2> ToCoordsList() => Slots.ConvertAll(slot => slot.position);

    private void Rebuild(List<Slot> slots)
    {
        SetMatrixSizeAndOffsetBySlots(slots);
        _matrix = new Slot?[_matrixSize.x, _matrixSize.y];
        Slots.Clear();
        Count = 0;
        foreach (var slot in slots)
            Add(slot);
    }
}
