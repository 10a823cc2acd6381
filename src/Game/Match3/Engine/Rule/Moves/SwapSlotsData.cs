/*
 * Identifies a swap by two cell positions, whichever comes first. Equals tries the pairs straight
 * and crossed, and GetHashCode joins the hashes with XOR, so that (a, b) and (b, a) find the same
 * entry in a set or dictionary.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>A swap by its cells, in any order.</summary>
public readonly struct SwapSlotsData(Int2 firstSlot, Int2 secondSlot) : IEquatable<SwapSlotsData>
{
    /// <summary>
    /// A null slot becomes Int2.Undefined, so a swap of two null slots equals Empty.
    /// </summary>
    public SwapSlotsData(
        Slot? firstSlot, Slot? secondSlot) : this(firstSlot?.position ?? Int2.Undefined, secondSlot?.position ?? Int2.Undefined)
    {
    }

    public static SwapSlotsData Empty => new(Int2.Undefined, Int2.Undefined);

    public Int2 FirstSlot { get; init; } = firstSlot;

    public Int2 SecondSlot { get; init; } = secondSlot;

    public static bool operator ==(SwapSlotsData a, SwapSlotsData b) => a.Equals(b);

    public static bool operator !=(SwapSlotsData a, SwapSlotsData b) => !a.Equals(b);

    public bool Equals(SwapSlotsData other) =>
        (FirstSlot == other.FirstSlot
            && SecondSlot == other.SecondSlot) || (FirstSlot == other.SecondSlot
            && SecondSlot == other.FirstSlot);

    public override bool Equals(object? obj) => obj is SwapSlotsData other && Equals(other);

    public override int GetHashCode() => FirstSlot.GetHashCode() ^ SecondSlot.GetHashCode();
}
