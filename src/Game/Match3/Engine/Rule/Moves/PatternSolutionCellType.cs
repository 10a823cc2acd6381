namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>The part of a cell in the pattern of a match.</summary>
public enum PatternSolutionCellType
{
    Empty = 0,
    /// <summary>Receives the bonus.</summary>
    Center = 1,
    Point = 2,
    /// <summary>May receive the bonus when the centre cannot.</summary>
    Favorite = 3,
}
