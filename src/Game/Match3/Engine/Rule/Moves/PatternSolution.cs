namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>A pattern found on the field.</summary>
public record struct PatternSolution(Slot[] FavoriteSlots, PatternSolutionData? Data, Slot[] ContentSlots, Slot? CentralSlot)
{
    public static PatternSolution Empty => new([], null, [], null);
}
