using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Workbench.Levels;

namespace Game.Tests.Match3;

/// <summary>
/// Who tries a level again gets the pieces of the game before. With the same chance and the same moves they come, fall and look as they did the first time.
/// A few levels are played to their end, with CI=true all others for some moves. The classes share them among as many processes.
/// </summary>
public abstract class SecondGameTests : LevelTest
{
    private const int Shares = 4;
    private const int SomeMoves = 10;

    /// <summary>Whatever a piece does while it waits, it stays nearer to its place.</summary>
    private const float HalfCell = 0.65f;

    /// <summary>Its parts come and go by chance.</summary>
    private const string Glinting = "RainbowBall";

    private static readonly bool IsLong = Environment.GetEnvironmentVariable("CI") == "true";

    private static readonly string[] WholeGames = ["ice_19_1", "crates_15_1", "ropes_21_1", "pinatas_89_1", "cages_32_1", "buds_29_1"];

    private bool IsPlayed => IsWon is null && !Match3.IsAllTargetsReached;

    protected void EachGameLooksLikeTheFirst(int share)
    {
        var differences = Deal(WholeGames, share).Select(level => FindDifference(level, games: 3, int.MaxValue)).ToList();
        if (IsLong)
            differences.AddRange(Deal(FindOtherLevels(), share).Select(level => FindDifference(level, games: 2, SomeMoves)));
        // The whole of them: an assertion about a list shows the first words only.
        Assert.True(differences.TrueForAll(difference => difference is null), string.Join('\n', differences.OfType<string>()));
    }

    private static IEnumerable<string> Deal(IEnumerable<string> levels, int share) => levels.Where((_, number) => number % Shares == share);

    /// <summary>Those of the story and of the islanders.</summary>
    private static IEnumerable<string> FindOtherLevels() =>
        Assets.Entries.Select(entry => entry.Id).Where(id => id.StartsWith("match3/levels/") || id.StartsWith("side-stories/levels/"))
            .Select(id => id.Split('/')[^1]).Except(WholeGames).Order();

    private string? FindDifference(string level, int games, int mostMoves)
    {
        LevelStarter.FirstLevel = level;
        Load(null, seed: 5);
        WaitForMove();
        List<(List<PieceLook> Board, Move Move)> first = [];
        while (IsPlayed && first.Count < mostMoves)
        {
            first.Add((BoardLooks.Find(), RandomPlayer.ChooseMove()));
            Play(first[^1].Move.From, first[^1].Move.To);
        }
        var isOver = !IsPlayed;
        for (var game = 2; game <= games; game++)
        {
            EndGame();
            TryAgain();
            foreach (var (number, (board, move)) in first.Index())
            {
                if (FindDifference(board, BoardLooks.Find()) is { } difference)
                    return $"{level}, game {game}, after {number} moves: {difference}";
                if (!IsPlayed)
                    return $"{level}, game {game}, is over after {number} moves";
                Play(move.From, move.To);
            }
            if (IsPlayed == isOver)
                return $"{level}, game {game}, doesn't end with the move that ended the first";
        }
        EndGame();
        return null;
    }

    private void EndGame()
    {
        if (IsPlayed)
            Services.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: false);
        Host.StepUntil(() => IsWon is not null);
    }

    private static string? FindDifference(List<PieceLook> first, List<PieceLook> again)
    {
        var (gone, come) = (Except(first, again), Except(again, first));
        return gone.Count + come.Count == 0 ? null : $"these pieces\n{string.Join('\n', gone)}\nare\n{string.Join('\n', come)}";
    }

    private static List<PieceLook> Except(List<PieceLook> all, List<PieceLook> others) => all.FindAll(piece => !others.Exists(other => IsLike(piece, other)));

    private static bool IsLike(PieceLook one, PieceLook other) =>
        (one.Name, one.Cell, one.IsUnseen, one.IsFrozen) == (other.Name, other.Cell, other.IsUnseen, other.IsFrozen)
        && ((one.Parts, one.Depth) == (other.Parts, other.Depth) || one.Name == Glinting)
        && (one.Parts == 0 || (Vector2.Distance(one.Min, other.Min) < HalfCell && Vector2.Distance(one.Max, other.Max) < HalfCell));

    public sealed class First : SecondGameTests
    {
        [Fact]
        public void Plays() => EachGameLooksLikeTheFirst(0);
    }

    public sealed class Second : SecondGameTests
    {
        [Fact]
        public void Plays() => EachGameLooksLikeTheFirst(1);
    }

    public sealed class Third : SecondGameTests
    {
        [Fact]
        public void Plays() => EachGameLooksLikeTheFirst(2);
    }

    public sealed class Fourth : SecondGameTests
    {
        [Fact]
        public void Plays() => EachGameLooksLikeTheFirst(3);
    }
}
