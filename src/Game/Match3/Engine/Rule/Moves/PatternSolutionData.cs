/*
 * Looks for one shape in a group of slots and reports where it lies. A window of the pattern's
 * size moves over the rectangle around the group, and the first position where the filled cells
 * all fall on slots of the group becomes the solution, with its centre and favourite slots picked
 * out. Callers get either a full match or the empty solution.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>A shape of equal chips and the bonus it makes.</summary>
public sealed class PatternSolutionData
{
    [Authored] private PatternSolutionCellType[,] _pattern = new PatternSolutionCellType[3, 3];
    [Authored] private BaseChip? _bomb = null;
    [Authored] private MatchType _patternMatchType = default;

    private int? _countPatternItems;

    public BaseChip? Bomb => _bomb;

    public MatchType PatternMatchType => _patternMatchType;

    /// <summary>
    /// Counted once and kept, so the pattern must not change after the first read.
    /// </summary>
    public int CountPatternItems =>
        _countPatternItems ??= _pattern.Cast<PatternSolutionCellType>().Count(cell => cell != PatternSolutionCellType.Empty);

    public bool TryFindPattern(Slots slotsMatrix, HashSet<Slot> slots, out PatternSolution pattern)
    {
        pattern = PatternSolution.Empty;
        if (slots.Count < CountPatternItems)
            return false;
        Int2 min = new(int.MaxValue, int.MaxValue), max = Int2.Zero;
        foreach (var slot in slots)
        {
            min = new Int2(Math.Min(min.x, slot.X), Math.Min(min.y, slot.Y));
            max = new Int2(Math.Max(max.x, slot.X), Math.Max(max.y, slot.Y));
        }
        // The window stays inside the rectangle: with x from 2 to 5 and a width of 3, it starts at
        // 2 and at 3. So a pattern with an empty edge row or column misses a group that is only as
        // large as its filled cells.
        for (var x = min.x; x <= max.x - _pattern.GetLength(0) + 1; x++)
            for (var y = min.y; y <= max.y - _pattern.GetLength(1) + 1; y++)
                if (Fits(slotsMatrix, slots, new Int2(x, y)))
                {
                    pattern = CreatePatternSolution(slotsMatrix, new Int2(x, y));
                    return true;
                }
        return false;
    }

    private bool Fits(Slots slotsMatrix, HashSet<Slot> slots, Int2 offset)
    {
        // Empty cells may lie on anything, and further slots of the group around the shape do no
        // harm.
        for (var x = 0; x < _pattern.GetLength(0); x++)
            for (var y = 0; y < _pattern.GetLength(1); y++)
                if (_pattern[x, y] != PatternSolutionCellType.Empty
                    && !(slotsMatrix[offset + new Int2(x, y)] is { } slot && slots.Contains(slot)))
                    return false;
        return true;
    }

    private PatternSolution CreatePatternSolution(Slots slotsMatrix, Int2 offset)
    {
        var all = new List<Slot>();
        var favorites = new List<Slot>();
        Slot? center = null;
        for (var x = 0; x < _pattern.GetLength(0); x++)
            for (var y = 0; y < _pattern.GetLength(1); y++)
            {
                if (_pattern[x, y] == PatternSolutionCellType.Empty)
                    continue;
                // Not null, because Fits has found a slot for each filled cell at this offset.
                var slot = slotsMatrix[offset + new Int2(x, y)]!;
                all.Add(slot);
                if (_pattern[x, y] == PatternSolutionCellType.Center)
                    center = slot;
                else if (_pattern[x, y] == PatternSolutionCellType.Favorite)
                    favorites.Add(slot);
            }
        return new PatternSolution([.. favorites], this, [.. all], center);
    }

    /// <summary>The kind of match a pattern stands for.</summary>
    public enum MatchType
    {
        None = int.MinValue,
        M3 = -1,
        M4Square = 0,
        M4Horizontal = 1,
        M4Vertical = 2,
        M5 = 3,
        M6 = 4,
        M7 = 5,
    }
}
