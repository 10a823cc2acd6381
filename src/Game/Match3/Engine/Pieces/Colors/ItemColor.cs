namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The colour by which contents match. Level files store the numbers.</summary>
public enum ItemColor
{
    Yellow = 0,
    Green = 1,
    Blue = 2,
    Red = 3,
    Purple = 4,
    Silver = 5,
    Cyan = 6,
    Pink = 7,
    Brilliant = 8,

    Uncolored = 101,

    /// <summary>Matches every colour a chip can have.</summary>
    Universal = 102,

    /// <summary>The first of the placeholders that a session replaces by colours of its own choice.</summary>
    UniversalPattern_1 = 1001,
    UniversalPattern_2 = 1002,
    UniversalPattern_3 = 1003,
    UniversalPattern_4 = 1004,
    UniversalPattern_5 = 1005,

    /// <summary>No colour is set yet.</summary>
    Unknown = int.MaxValue,
}

public readonly struct ItemColorComparer : IEqualityComparer<ItemColor>
{
    public bool Equals(ItemColor a, ItemColor b) => a == b;

    public int GetHashCode(ItemColor color) => (int)color;
}

/// <summary>Cells that would hold a match if they had one colour.</summary>
public record struct ColorPlacement(ItemColor Color, List<Int2>? SlotPositions)
{
    /// <summary>No placement was found yet.</summary>
    public static ColorPlacement Default => default;
}
