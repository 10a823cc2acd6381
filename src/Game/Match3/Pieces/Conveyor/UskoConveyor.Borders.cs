/*
 * Finds the lines between neighbouring cells that the belt does not link directly, and reports
 * them by the points where they meet, for ConveyorInnerBordersView to draw. It reads the links
 * that JoinParts makes, so the belt must be set up first.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Where two stretches of the belt run side by side.</summary>
public sealed partial class UskoConveyor
{
    public List<BorderData> GetInnerBorders()
    {
        // A cell's upper right point is left out: if another cell touches it, that cell adds it,
        // and otherwise no border can lead there.
        var corners = _occupiedSlots.SelectMany(slot => new[] { slot.position, slot.position + Int2.Right, slot.position + Int2.Up }).Distinct();
        var borders = new List<BorderData>();
        foreach (var corner in corners)
        {
            var connected = new List<Side>();
            var isCut = false;
            foreach (var side in SideUtils.Straight)
            {
                // The two cells on either side of the line that leads from the point to this side.
                // In a U of cells (0,0), (0,1), (1,1), (1,0), the point (1,0) gets a border
                // upwards and is cut, as nothing lies below; (1,1) gets one downwards, uncut.
                var (one, other) = (FindPart(corner, SideUtils.Rotate(side, -1)), FindPart(corner, SideUtils.Rotate(side, 1)));
                if (one is not null && other is not null && one.NextPart != other && other.NextPart != one)
                    connected.Add(side);
                isCut |= one is null && other is null;
            }
            if (connected.Count > 0)
                borders.Add(new BorderData(corner, connected, isCut));
        }
        return borders;
    }

    /// <summary>The cell that lies to a slanted side of a point where four slots meet.</summary>
    private ConveyorPartData? FindPart(Int2 corner, Side slantedSide)
    {
        // The slot at a point lies to its upper right, so only negative offsets count: (1, 1)
        // gives the point itself, (-1, 1) the slot to its left.
        var offset = SideUtils.ToInt2(slantedSide);
        var position = corner + new Int2(Math.Min(offset.x, 0), Math.Min(offset.y, 0));
        return _slots[position].OrNone() is { } slot ? _partsBySlots.GetValueOrDefault(slot) : null;
    }
}
