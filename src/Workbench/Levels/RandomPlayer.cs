using Engine;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Workbench.Levels;

/// <summary>Plays the running level by legal moves.</summary>
public static class RandomPlayer
{
    private static LevelRule? Rule =>
        LevelGame.Services.TryResolve<IMatch3SessionInfoModule>(out var module) && module.CurrentSessionInfo is { isPlaying: true, rule: { } rule } ? rule : null;

    /// <summary>The field is at rest and waits for a move.</summary>
    public static bool HasTurn =>
        Rule is { Mode.CurrentValue: PlayingMode.Wait, IsPlayerFree: true } rule && !LevelGame.Services.Resolve<Slots>().IsAnySlotSwapping() && !rule.IsAnyActivityOnField();

    /// <summary>Makes any move; false when it is not the player's turn.</summary>
    public static bool TryMove()
    {
        if (!HasTurn || FindMoves().Count == 0)
            return false;
        var move = ChooseMove();
        Move(move.From, move.To);
        return true;
    }

    public static Move ChooseMove()
    {
        var moves = FindMoves();
        return moves[Randomness.Looks.Next(moves.Count)];
    }

    /// <summary>Swaps two neighbours, or sets off a bonus.</summary>
    public static void Move(Int2 from, Int2 to)
    {
        if (from == to)
            Rule!.ActivateBonusByTap(from);
        else
            Rule!.StartRoutine(Rule!.SwapByPlayerRoutine(from, to));
    }

    /// <summary>Leaves chance as it was: who only thinks must not change what comes.</summary>
    public static List<Move> FindMoves()
    {
        var chance = Randomness.State;
        var moves = new List<Move>();
        var search = LevelGame.Services.Resolve<MovesFinder>().FindMovesRoutine(moves, framesCount: 1);
        while (search.MoveNext())
        {
        }
        Randomness.State = chance;
        // The search also tells of swaps that lead to nothing.
        return moves.FindAll(move => move.Potencial > 0);
    }
}
