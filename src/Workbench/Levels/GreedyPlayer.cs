using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

namespace Workbench.Levels;

/// <summary>
/// Plays as a beginner of some wit does: takes the biggest match in sight, sets off bonuses where there is no big one, and looks at the goals only
/// where moves seem equal.
/// </summary>
public sealed class GreedyPlayer
{
    /// <summary>In matched chips: better than three, unless those are just what is asked for.</summary>
    private const float SizeOfBonus = 3.05f;

    private const float WorthForGoals = 0.01f;
    private const float WorthOfWantedBonus = 0.04f;

    private readonly MovesInSight _sight = new(LevelGame.Services);

    private GreedyPlayer()
    {
    }

    public static Move ChooseMove()
    {
        var player = new GreedyPlayer();
        return RandomPlayer.FindMoves().OrderByDescending(player.Rate).ThenBy(move => move.From.y).First();
    }

    private float Rate(Move move)
    {
        var field = _sight.Field.Clone();
        field.Swap(move.From, move.To);
        var matched = MovesInSight.FindMatched(move);
        return matched.Count + SizeOfBonus * (_sight.FindUsedBonuses(move).Any() ? 1 : 0)
            + WorthForGoals * _sight.RateCells(field, matched, _sight.FindExploded(move))
            + WorthOfWantedBonus * _sight.CountWantedBonuses(move);
    }
}
