using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Whether there is a chip between others that match once it is gone and what lies above has sunk.</summary>
public sealed class FindChipToSmash : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    private const int ShortestRow = 3;

    [Inject] private Slots _slots = null!;

    public TaskParameter<SceneObject> Chip { get; set; } = new();

    /// <summary>The chip and those that will match.</summary>
    public TaskParameter<Int2[]> Scene { get; set; } = new();

    /// <summary>All other cells.</summary>
    public TaskParameter<List<Int2>> Others { get; set; } = new();

    protected override bool OnCheck()
    {
        // Words stand below.
        foreach (var slot in _slots.All.OrderByDescending(slot => slot.Y))
        {
            if (slot.Chip is not ColorChip chip || FindMatch(slot) is not { } match)
                continue;
            Chip.Set(Blackboard, chip.SceneObject);
            Scene.Set(Blackboard, [slot.position, .. match]);
            Others.Set(Blackboard, [.. _slots.All.Where(other => other != slot).Select(other => other.position)]);
            return true;
        }
        return false;
    }

    /// <summary>Where the chips lie now that will be in one row, or one column, around the gap.</summary>
    private List<Int2>? FindMatch(Slot gap)
    {
        // What sinks into the gap.
        var above = gap.position + Int2.Up;
        var color = GetColor(above);
        if (color is null || color == GetColor(gap.position))
            return null;
        var row = Extend(gap.position, Int2.Left).Concat(Extend(gap.position, Int2.Right)).ToList();
        var column = Extend(gap.position, Int2.Down).Concat(Extend(above, Int2.Up)).ToList();
        return row.Count >= ShortestRow - 1 ? [above, .. row] : column.Count >= ShortestRow - 1 ? [above, .. column] : null;

        IEnumerable<Int2> Extend(Int2 from, Int2 step)
        {
            for (var position = from + step; GetColor(position) == color; position += step)
                yield return position;
        }
    }

    /// <summary>None where nothing can match, or sink.</summary>
    private ItemColor? GetColor(Int2 position) =>
        _slots.TryGetSlot(position, out var slot) && slot is { IsImaginary: false, Block: null, Chip: ColorChip chip } ? chip.Color : null;
}
