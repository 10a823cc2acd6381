/*
 * Couples an authored grid of cell types with the bonus chip and the kind of match that belong to
 * it. The bonus and the kind can be read from outside, the grid cannot.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>A shape of equal chips and the bonus it makes.</summary>
public sealed class PatternSolutionData
{
    [Authored] private PatternSolutionCellType[,] _pattern = new PatternSolutionCellType[3, 3];
    [Authored] private BaseChip? _bomb = null;
    /// <summary>
    /// The default is zero, which is M4Square and not None.
    /// </summary>
    [Authored] private MatchType _patternMatchType = default;

    public BaseChip? Bomb => _bomb;

    public MatchType PatternMatchType => _patternMatchType;

    public int CountPatternItems => throw new NotImplementedException();

    public bool TryFindPattern(Slots slotsMatrix, HashSet<Slot> slots, out PatternSolution pattern) => throw new NotImplementedException();

    /// <summary>The kind of match a pattern stands for.</summary>
    public enum MatchType
    {
        /// <summary>
        /// The lowest int, so a comparison by value puts each real kind above it.
        /// </summary>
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
