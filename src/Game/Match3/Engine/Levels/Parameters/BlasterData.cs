/*
 * Holds the settings of one blaster; sorting goes by the index in the base class, not by Order.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A blaster of a level.</summary>
public sealed class BlasterData(
    int index = -1,
    Side side = Side.Top,
    ItemColor targetColor = ItemColor.Red,
    int targetCount = 0,
    int order = 0) : BaseMechanicData(index)
{
    public Side Side { get; set; } = side;

    public ItemColor TargetColor { get; set; } = targetColor;

    public int TargetCount { get; set; } = targetCount;

    public int Order { get; set; } = order;
}
