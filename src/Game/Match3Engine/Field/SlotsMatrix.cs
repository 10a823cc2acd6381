/*
 * Stores slots by cell for lookups by position. Both indexers lead to GetSlot and HasSlot leads to
 * TryGetSlot, so those two methods decide what a lookup finds. The matrix has a size and an offset
 * that can be taken from a list of slots, as cells may lie outside the design's rectangle.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The slots by their cells, also beside the design's rectangle.</summary>
public sealed class SlotsMatrix
{
    public IReadOnlyList<Slot> Slots => throw new NotImplementedException();

    public int Count => throw new NotImplementedException();

    /// <summary>
    /// Packs x and y into an Int2, so m[2, 3] equals m[new Int2(2, 3)].
    /// </summary>
    public Slot? this[int x, int y] => GetSlot(new Int2(x, y));

    public Slot? this[Int2 position] => GetSlot(position);

    public void InitBySlotsList(List<Slot> slots, Int2 designFieldSize) => throw new NotImplementedException();

    public void SetMatrixSizeAndOffsetBySlots(List<Slot> slots) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();

    public void Add(Slot slot) => throw new NotImplementedException();

    public Slot? GetSlot(Int2 position) => throw new NotImplementedException();

    public bool TryGetSlot(Int2 position, [NotNullWhen(true)] out Slot? slot) => throw new NotImplementedException();

    public bool HasSlot(Int2 position) => TryGetSlot(position, out _);

    /// <summary>
    /// Being outside this rectangle does not mean that a cell has no slot; ask HasSlot for that.
    /// </summary>
    public bool IsInDesignFieldRect(Int2 position) => throw new NotImplementedException();

    public bool IsInMatrix(Int2 matrixPosition) => throw new NotImplementedException();

    public Dictionary<Int2, Slot> ToDictionary() => throw new NotImplementedException();

    public List<Int2> ToCoordsList() => throw new NotImplementedException();
}
