namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>A pattern found on the field.</summary>
public record struct PatternSolution(Slot[] FavoriteSlots, PatternSolutionData? Data, Slot[] ContentSlots, Slot? CentralSlot)
{
    public static PatternSolution Empty => new([], null, [], null);
}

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
