using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Matches that are hit, and the bonuses they make.</summary>
public abstract partial class LevelRule
{
    /// <summary>By the number of the match within one move.</summary>
    [Authored] private List<NumberedSound> matchSounds = [];

    [Authored] private IEffect? _createBonusCombinationEffect = null;

    public void ScanAndMatchColorChipsSolutions(Slot slot) => throw new NotImplementedException();

    public void ResolveIngredient(Slot slot) => throw new NotImplementedException();

    /// <summary>How many chips would match at the two slots.</summary>
    public int SearchSolutionsAfterSwap(Slot firstSwappedSlot, Slot secondSwappedSlot) => throw new NotImplementedException();

    private void MatchSolutions(List<Solution> solutions, bool isSuccessSwapMatch) => throw new NotImplementedException();
}
