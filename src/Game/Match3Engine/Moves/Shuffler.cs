namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Deals the chips anew, so that a move exists and no match.</summary>
public sealed partial class Shuffler(IMatch3SessionInfoModule sessionInfoModule, Slots slots, Match3Field match3Field)
{
    public const int MIN_MATCH_CHIPS_COUNT = 3;

    /// <summary>False when the chips went back to where they were.</summary>
    public bool Shuffle(bool isOnlyColorChipsShuffle, bool isMoveOnlyUnderColorChipsGenerators) => throw new NotImplementedException();

    public bool TryShuffleByBooster(bool isMoveOnlyUnderColorChipsGenerators, bool canShuffleWithNoMoveColorPlacement) =>
        throw new NotImplementedException();

    public bool HasFieldMatch() => throw new NotImplementedException();
}
