/*
 * Plays swaps and falls through on a copy of the field's colours, without touching the slots. The
 * constructor reads the slots once, into a dictionary of colours and a list of the stretches in
 * which chips fall. Swap and Clear then change the colours only, while FindLines and RateNextSwap
 * search them for lines. Whoever tries out a move does so on a Clone, which has its own colours
 * but shares the stretches, as these stay the same after construction.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Workbench.Levels;

/// <summary>
/// The colours of the field as a player foresees them: everything that can fall sinks straight down, and what comes from above is unknown.
/// </summary>
internal sealed class FieldSketch
{
    /// <summary>
    /// AddLinesAt spells out its three cells, so changing this number alone alters only how far
    /// back AddLinesThrough looks.
    /// </summary>
    public const int ShortestLine = 3;

    private readonly Dictionary<Int2, ItemColor> _colors;
    private readonly List<Int2[]> _columns;

    public FieldSketch(Slots slots)
    {
        var open = slots.All.FindAll(slot => !slot.IsImaginary);
        // A chip that can't be matched gets the same value as a place outside the field.
        _colors = open.ToDictionary(slot => slot.position, slot => slot.HasMatchBlockers() ? ItemColor.Unknown : slot.Color);
        _columns = [.. open.GroupBy(slot => slot.X).SelectMany(FindColumns)];
    }

    private FieldSketch(FieldSketch other) => (_colors, _columns) = (new Dictionary<Int2, ItemColor>(other._colors), other._columns);

    /// <summary>
    /// Searches may reach past the edge without a check, since a position that is no key reads as
    /// Unknown.
    /// </summary>
    public ItemColor this[Int2 position] => _colors.GetValueOrDefault(position, ItemColor.Unknown);

    public FieldSketch Clone() => new(this);

    /// <summary>
    /// Both must be positions of the field: writing to any other would add it as a key.
    /// </summary>
    public void Swap(Int2 one, Int2 other) => (_colors[one], _colors[other]) = (this[other], this[one]);

    /// <summary>Takes chips away and lets sink what lies above them.</summary>
    public void Clear(IReadOnlyCollection<Int2> positions)
    {
        foreach (var column in _columns)
        {
            // Moves colours down in place: next can't overtake the position being read, so nothing
            // unread is overwritten. From below, A B C D without B becomes A C D Unknown.
            var next = 0;
            foreach (var position in column)
                if (!positions.Contains(position))
                    _colors[column[next++]] = _colors[position];
            while (next < column.Length)
                _colors[column[next++]] = ItemColor.Unknown;
        }
    }

    /// <summary>All chips that lie in lines of one colour.</summary>
    public HashSet<Int2> FindLines()
    {
        var found = new HashSet<Int2>();
        foreach (var start in _colors.Keys)
            AddLinesAt(start, found);
        return found;
    }

    /// <summary>The best that one more swap could bring.</summary>
    public float RateNextSwap(Func<HashSet<Int2>, float> rate)
    {
        var best = 0f;
        // A snapshot of the keys, as Swap writes to the dictionary meanwhile. Looking only right
        // and up meets each pair of neighbours once.
        foreach (var position in _colors.Keys.ToList())
            foreach (var neighbour in (ReadOnlySpan<Int2>)[position + Int2.Right, position + Int2.Up])
            {
                if (!_colors.ContainsKey(neighbour) || this[position] == this[neighbour])
                    continue;
                // The second Swap below undoes this one, so the sketch leaves the method as it
                // came.
                Swap(position, neighbour);
                var lines = new HashSet<Int2>();
                AddLinesThrough(position, lines);
                AddLinesThrough(neighbour, lines);
                if (lines.Count > 0)
                    best = Math.Max(best, rate(lines));
                Swap(position, neighbour);
            }
        return best;
    }

    /// <summary>What doesn't fall carries what lies above it.</summary>
    private static IEnumerable<Int2[]> FindColumns(IEnumerable<Slot> slots)
    {
        var column = new List<Int2>();
        foreach (var slot in slots.OrderBy(slot => slot.Y))
        {
            // A fixed slot belongs to no stretch: with Y from 0 to 5 and 3 fixed, the stretches
            // are 0 to 2 and 4 to 5. Two fixed slots in a row give an empty one, which Clear
            // passes over.
            if (!IsFixed(slot))
            {
                column.Add(slot.position);
                continue;
            }
            yield return [.. column];
            column.Clear();
        }
        yield return [.. column];
    }

    private static bool IsFixed(Slot slot) =>
        slot.Block is { IsChipBound: false } || slot.OverBlock is { IsFallingBlocker: true } || slot.IsUnderHiddenArea || !slot.IsGravityEnabled;

    private void AddLinesThrough(Int2 position, HashSet<Int2> found)
    {
        for (var back = 0; back < ShortestLine; back++)
            AddLinesAt(position - Int2.Right * back, found);
        // Begins at 1, because the loop above has already looked both ways from the position
        // itself.
        for (var back = 1; back < ShortestLine; back++)
            AddLinesAt(position - Int2.Up * back, found);
    }

    /// <summary>Adds the shortest lines that begin here: longer ones are made up of them.</summary>
    private void AddLinesAt(Int2 start, HashSet<Int2> found)
    {
        if (!ItemColorUtils.IsPhysical(this[start]))
            return;
        // A row of five is found from its first three cells in turn, and the set drops what
        // overlaps.
        foreach (var direction in (ReadOnlySpan<Int2>)[Int2.Right, Int2.Up])
            if (this[start + direction] == this[start] && this[start + direction * 2] == this[start])
                found.UnionWith([start, start + direction, start + direction * 2]);
    }
}
