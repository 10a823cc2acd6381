namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>Something the player can do: a swap, or a tap where both cells are one. Only the cells are compared, in any order.</summary>
public struct Move(Int2 from, Int2 to) : IEquatable<Move>
{
    public Move(Slot from, Slot to) : this(from.position, to.position)
    {
    }

    public static Move Empty => new(Int2.Undefined, Int2.Undefined);

    public Int2 From { get; set; } = from;

    public Int2 To { get; set; } = to;

    public Solution Solution { get; set; } = Solution.Empty;

    public int Potencial { get; set; }

    public static bool operator ==(Move a, Move b) => a.Equals(b);

    public static bool operator !=(Move a, Move b) => !a.Equals(b);

    public static Move DoubleTap(Slot slot, int potential) => new(slot, slot) { Solution = new Solution(slot.Chip), Potencial = potential };

    public readonly bool Equals(Move other) => (From == other.From && To == other.To) || (From == other.To && To == other.From);

    public readonly override bool Equals(object? obj) => obj is Move other && Equals(other);

    public readonly override int GetHashCode() => From.GetHashCode() ^ To.GetHashCode();
}
