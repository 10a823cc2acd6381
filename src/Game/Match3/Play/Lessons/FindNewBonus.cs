using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Looks for the bonus that the level is about, unless the player was told about it before, and takes a move that uses it. Where the level names none, it is
/// about any that can be tapped.
/// </summary>
public sealed class FindNewBonus : BonusLessonConditionTask
{
    protected override bool OnCheck()
    {
        if (CurrentTutorial.Find() is not { UseLocalizationKey: { Length: > 0 } words } tutorial || WasSaid(words))
            return false;
        var wantedColors = FindWantedColors();
        var pieces = FindPieces(tutorial);
        if (FindMoves().Where(move => IsUseOf(pieces, move)).OrderByDescending(move => IsWanted(move.Solution.Contents[^1], wantedColors)).ToList() is not [var use, ..])
            return false;
        Save(use, words, memory: words, tutorial.PraiseLocalizationKey);
        return true;
    }

    /// <summary>One is swapped with a chip, whose colour it takes.</summary>
    private static bool IsUseOf(List<SceneObject> pieces, Move move) =>
        pieces.Count == 0 ? IsTap(move)
        : (IsTap(move) || move.Solution.Contents is [IRainbowBallBomb, { Colored: not null }]) && pieces.Contains(move.Solution.Contents[0].Original!);
}
