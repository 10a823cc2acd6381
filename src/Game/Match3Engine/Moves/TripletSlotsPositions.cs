/*
 * Holds three cells as a value and tells whether a position is one of them.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Three cells in a row.</summary>
public record struct TripletSlotsPositions(Int2 FirstSlot, Int2 SecondSlot, Int2 ThirdSlot)
{
    /// <summary>
    /// All three cells are default(Int2), so Contains is true for that cell.
    /// </summary>
    public static TripletSlotsPositions Default => default;

    public IEnumerable<Int2> GetPositions() => [FirstSlot, SecondSlot, ThirdSlot];

    public bool Contains(Int2 position) => position == FirstSlot || position == SecondSlot || position == ThirdSlot;
}
