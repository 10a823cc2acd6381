namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives chips other colours where dealing them anew is not enough.</summary>
public sealed partial class Shuffler
{
    public const int RESHUFFLE_LIMIT = 100;

    public void DetermineLevelTargetColors() => throw new NotImplementedException();

    public bool TryRepaintChipsForShuffleToMinimalMatchCount(List<Slot>? excludedSlots) => throw new NotImplementedException();

    public void RecolorAllChipsForNoMatchesExcludeIgnored(List<Slot>? excludedSlots) => throw new NotImplementedException();

    public bool RecolorChipsForMove(List<Slot> presetSlots) => throw new NotImplementedException();

    public void RecolorChipsForNoMatches(HashSet<Int2> positions) => throw new NotImplementedException();
}
