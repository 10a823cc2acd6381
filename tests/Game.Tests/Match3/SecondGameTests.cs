using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Workbench.Levels;

namespace Game.Tests.Match3;

/// <summary>
/// Who tries a level again gets the pieces of the game before. With the same moves they look as they did the first time.
/// </summary>
public sealed class SecondGameTests : LevelTest
{
    private const int Games = 3;

    /// <summary>Whatever a piece does while it waits, it stays nearer to its place.</summary>
    private const float HalfCell = 0.65f;

    /// <summary>Its parts come and go by chance.</summary>
    private const string Glinting = "RainbowBall";

    [Theory]
    [InlineData("ice_19_1")]
    [InlineData("crates_15_1")]
    [InlineData("ropes_21_1")]
    [InlineData("pinatas_89_1")]
    public void EachGameLooksLikeTheFirst(string level)
    {
        LevelStarter.FirstLevel = level;
        Load(null);
        Match3.OnBeforeStartExternalLevel += static () => Randomness.Seed(5);
        WaitForMove();
        List<Move> moves = [];
        var first = PlayGame(_ =>
        {
            moves.Add(RandomPlayer.ChooseMove());
            return moves[^1];
        });
        for (var game = 2; game <= Games; game++)
        {
            TryAgain();
            var again = PlayGame(number => moves[number]);
            foreach (var (move, (before, now)) in first.Zip(again).Index())
                AssertAlike(before, now, $"game {game}, after {move} moves");
            Assert.Equal(first.Count, again.Count);
        }
    }

    /// <summary>Answers with the pieces before each move.</summary>
    private List<List<PieceLook>> PlayGame(Func<int, Move> choose)
    {
        List<List<PieceLook>> boards = [];
        while (IsWon is null && !Match3.IsAllTargetsReached)
        {
            boards.Add(BoardLooks.Find());
            var move = choose(boards.Count - 1);
            Play(move.From, move.To);
        }
        return boards;
    }

    private static void AssertAlike(List<PieceLook> first, List<PieceLook> again, string when)
    {
        var (gone, come) = (Except(first, again), Except(again, first));
        Assert.True(gone.Count + come.Count == 0, $"In {when}, these pieces\n{string.Join('\n', gone)}\nare\n{string.Join('\n', come)}");
    }

    private static List<PieceLook> Except(List<PieceLook> all, List<PieceLook> others) => all.FindAll(piece => !others.Exists(other => IsLike(piece, other)));

    private static bool IsLike(PieceLook one, PieceLook other) =>
        (one.Name, one.Cell, one.IsUnseen) == (other.Name, other.Cell, other.IsUnseen)
        && (one.Parts == other.Parts || one.Name == Glinting)
        && (one.Parts == 0 || (Vector2.Distance(one.Min, other.Min) < HalfCell && Vector2.Distance(one.Max, other.Max) < HalfCell));
}
