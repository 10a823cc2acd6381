/*
 * Redraws the whole checkerboard from a list of slots, clearing the old tiles before it sets the
 * new ones.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lays light and dark tiles by turns below the slots.</summary>
public sealed class CheckeredSlotRenderer : ILiveContent, ISlotRenderer
{
    [Authored] private Tilemap _tilemap = null!;
    [Authored] private Tile _light = null!;
    [Authored] private Tile _dark = null!;

    public void Build(List<Int2> slots)
    {
        Clear();
        // Slot (2, 4) sums to 6 and is light, (2, 3) sums to 5 and is dark; neighbours sharing an
        // edge therefore differ.
        foreach (var slot in slots)
            _tilemap.Set(slot.x, slot.y, (slot.x + slot.y) % 2 == 0 ? _light : _dark);
        _tilemap.Refresh();
    }

    public void Clear() => _tilemap.Clear();
}
