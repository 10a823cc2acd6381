namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Cells that would hold a match if they had one colour.</summary>
public record struct ColorPlacement(ItemColor Color, List<Int2>? SlotPositions)
{
    /// <summary>No placement was found yet.</summary>
    public static ColorPlacement Default => default;
}
