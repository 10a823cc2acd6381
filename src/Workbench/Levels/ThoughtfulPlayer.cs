using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

namespace Workbench.Levels;

/// <summary>
/// Plays as an attentive player does: takes most of what the goals ask for, makes and mixes bonuses, and sees what falls together
/// and what the next move could be.
/// </summary>
public sealed class ThoughtfulPlayer
{
    /// <summary>In chips that a goal asks for.</summary>
    private const float WorthOfNewBonus = 4;
    private const float WorthOfMix = 6;

    /// <summary>The next move is not certain: new chips may spoil it, or bring a better one.</summary>
    private const float ShareOfNextMove = 0.5f;

    private readonly MovesInSight _sight = new(LevelGame.Services);

    private ThoughtfulPlayer()
    {
    }

    /// <summary>Of equally good moves the lowest, because more falls after it.</summary>
    public static Move ChooseMove()
    {
        var player = new ThoughtfulPlayer();
        return RandomPlayer.FindMoves().OrderByDescending(player.Rate).ThenBy(move => move.From.y).First();
    }

    private float Rate(Move move)
    {
        var field = _sight.Field.Clone();
        field.Swap(move.From, move.To);
        var matched = MovesInSight.FindMatched(move);
        var exploded = _sight.FindExploded(move);
        var worth = RateBonuses(move) + _sight.RateCells(field, matched, exploded);
        field.Clear([.. matched, .. exploded]);
        for (var lines = field.FindLines(); lines.Count > 0; lines = field.FindLines())
        {
            worth += _sight.RateMatch(field, lines);
            field.Clear(lines);
        }
        return worth + ShareOfNextMove * field.RateNextSwap(line => _sight.RateMatch(field, line) + (line.Count > FieldSketch.ShortestLine ? WorthOfNewBonus : 0));
    }

    private float RateBonuses(Move move) =>
        (move.Solution.Bomb is null ? 0 : WorthOfNewBonus)
        + WorthOfNewBonus * _sight.CountWantedBonuses(move)
        + (_sight.FindUsedBonuses(move).Count() > 1 ? WorthOfMix : 0);
}
