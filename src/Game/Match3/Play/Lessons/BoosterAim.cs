using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A cell for a booster, where it does something that the player likes to see.</summary>
/// <param name="Scene">What the player should look at.</param>
public sealed record BoosterAim(Slot Slot, Int2[] Scene)
{
    private const int ShortestRow = 3;

    /// <summary>Words stand before them.</summary>
    private const int CoveredRows = 3;

    /// <summary>None where the booster would be wasted.</summary>
    public static BoosterAim? Find(Slots slots, BoosterReach reach, ICollection<ItemColor> wantedColors) => reach switch
    {
        BoosterReach.Cell => FindChip(slots),
        BoosterReach.Row => FindLine(slots.All.Where(IsFree).GroupBy(slot => slot.Y), wantedColors),
        _ => FindLine(slots.All.GroupBy(slot => slot.X), wantedColors),
    };

    private static bool IsFree(Slot slot) => slot.Y >= CoveredRows;

    private static BoosterAim? FindLine(IEnumerable<IGrouping<int, Slot>> lines, ICollection<ItemColor> wantedColors)
    {
        var best = lines.MaxBy(line => line.Count(slot => slot.Chip is ColorChip chip && wantedColors.Contains(chip.Color)))!;
        Int2[] cells = [.. best.Select(slot => slot.position)];
        List<Slot> chips = [.. best.Where(slot => slot.Chip is ColorChip).OrderByDescending(slot => slot.Y)];
        return chips.Count > 0 ? new BoosterAim(chips[chips.Count / 3], cells) : null;
    }

    /// <summary>A chip between others that match once it is gone and what lies above has sunk.</summary>
    private static BoosterAim? FindChip(Slots slots)
    {
        foreach (var slot in slots.All.Where(IsFree).OrderByDescending(slot => slot.Y))
            if (slot.Chip is ColorChip && FindMatch(slots, slot.position) is { } match)
                return new BoosterAim(slot, [slot.position, .. match]);
        return null;
    }

    /// <summary>Where the chips lie now that will be in one row, or one column, around the gap.</summary>
    private static List<Int2>? FindMatch(Slots slots, Int2 gap)
    {
        // What sinks into the gap.
        var above = gap + Int2.Up;
        var color = GetColor(above);
        if (color is null || color == GetColor(gap))
            return null;
        List<Int2> row = [above, .. Extend(gap, Int2.Left), .. Extend(gap, Int2.Right)];
        List<Int2> column = [above, .. Extend(gap, Int2.Down), .. Extend(above, Int2.Up)];
        return row.Count >= ShortestRow ? row : column.Count >= ShortestRow ? column : null;

        IEnumerable<Int2> Extend(Int2 from, Int2 step)
        {
            for (var position = from + step; GetColor(position) == color; position += step)
                yield return position;
        }

        // None where nothing can match, or sink.
        ItemColor? GetColor(Int2 position) =>
            slots.TryGetSlot(position, out var slot) && slot is { IsImaginary: false, Block: null, Chip: ColorChip chip } ? chip.Color : null;
    }
}
