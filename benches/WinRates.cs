using System.Diagnostics;
using System.Globalization;
using Engine;
using Workbench.Levels;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Bench;

/// <summary>
/// Prints how often each level is won by someone who swaps anything, and by someone who thinks, and marks those that the latter wins too seldom or
/// too often. Both begin with the same boards each time. Games share static state, so each level is played by processes of its own.
/// </summary>
internal static class WinRates
{
    public const string Name = "levels";
    public const string PlayGames = "--games";

    private const string RandomPlayerName = "random";
    private const string ThoughtfulPlayerName = "thoughtful";
    private const int Games = 100;

    /// <summary>Thoughtful games go on so far, to tell how many moves the level would need.</summary>
    private const int MostMoves = 60;

    /// <summary>What a level of middling difficulty should offer.</summary>
    private const double UsualShare = 0.8;

    /// <summary>From this level on, every other one shows a new piece.</summary>
    private const int FirstLevelWithNewPiece = 13;
    private const int FirstLevels = 5;

    /// <summary>Answers whether every level is as hard as it should be.</summary>
    /// <param name="winStreak">How many levels in a row the player has just won.</param>
    public static bool Print(string levelPrefix, int winStreak)
    {
        Console.WriteLine($"{"level",-16}{"moves",6}{"random",8}{"thoughtful",12}   moves that {UsualShare:0%} of thoughtful games need");
        // Each line takes two processes.
        var lines = FindLevels(levelPrefix).AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(level => Measure(level, winStreak));
        var areAllInRange = true;
        foreach (var (line, isInRange) in lines)
        {
            Console.WriteLine(line);
            areAllInRange &= isInRange;
        }
        return areAllInRange;
    }

    /// <summary>Writes the moves of the level and whether it is hard, then a line a game with the moves that it took.</summary>
    public static void Run(string level, string player, int winStreak)
    {
        LevelStarter.WinStreakStage = winStreak;
        for (var seed = 1; seed <= Games; seed++)
        {
            using var host = new HeadlessHost();
            var game = new LevelGame(host) { SkipsFinalBlast = true };
            game.Start(level, (ulong)seed);
            var moves = LevelGame.Session.CurrentMoves.Value;
            if (seed == 1)
                Console.WriteLine($"{moves}\n{(IsHard(level) ? 1 : 0)}");
            if (player == ThoughtfulPlayerName)
                LevelGame.Session.AddMoves(MostMoves - moves);
            var made = 0;
            while (game.IsWon is null)
            {
                var move = player == ThoughtfulPlayerName ? ThoughtfulPlayer.ChooseMove() : RandomPlayer.ChooseMove();
                game.Play(move.From, move.To);
                made++;
            }
            Console.WriteLine(game.IsWon == true ? made : int.MaxValue);
        }
    }

    private static List<string> FindLevels(string prefix)
    {
        using var host = new HeadlessHost();
        return [.. Assets.Load<Match3ResourcesProvider>("match3/resources")!.GetAllLevelIds()
            .Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).OrderBy(name => LevelDataFromNameProvider.GetLevelNumber(name, 0))];
    }

    private static bool IsHard(string level) =>
        LevelGame.Services.Resolve<ILevelsBalanceProvider>().TryGetLevelBalanceFromMain(level, out var balance) && balance.Complexity != LevelComplexity.Normal;

    /// <summary>What share of the games someone who thinks should win.</summary>
    private static (double Least, double Most) GetRange(string level, bool isHard, int winStreak)
    {
        var number = LevelDataFromNameProvider.GetLevelNumber(level, 0);
        return winStreak > 0 ? isHard ? (0.4, 0.85) : (0.65, number <= FirstLevels ? 1 : 0.96)
            : isHard ? (0.4, 0.65)
            : number <= FirstLevels || number >= FirstLevelWithNewPiece && (number - FirstLevelWithNewPiece) % 2 == 0 ? (0.85, 1)
            : (0.65, 0.95);
    }

    private static (string Line, bool IsInRange) Measure(string level, int winStreak)
    {
        var random = Task.Run(() => Play(level, RandomPlayerName, winStreak));
        var thoughtful = Play(level, ThoughtfulPlayerName, winStreak);
        var (least, most) = GetRange(level, thoughtful.IsHard, winStreak);
        var isInRange = thoughtful.WonShare >= least && thoughtful.WonShare <= most;
        return (string.Create(
            CultureInfo.InvariantCulture,
            $"{level,-16}{thoughtful.Moves,6}{random.Result.WonShare,8:0%}{thoughtful.WonShare,12:0%}   {thoughtful.NeededBy(UsualShare)}{(isInRange ? "" : $"   should be {least:0%} to {most:0%}")}"), isInRange);
    }

    private static Result Play(string level, string player, int winStreak)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(WinRates).Assembly.Location, PlayGames, level, player, $"{winStreak}"]) { RedirectStandardOutput = true })!;
        var numbers = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
        process.WaitForExit();
        return process.ExitCode == 0 ? new Result(numbers[0], numbers[1] == 1, numbers[2..]) : throw new InvalidOperationException($"the {player} games of {level} broke off");
    }

    private sealed record Result(int Moves, bool IsHard, List<int> Needed)
    {
        public double WonShare => (double)Needed.Count(needed => needed <= Moves) / Needed.Count;

        public string NeededBy(double share) => Needed.Order().ElementAt((int)(share * Needed.Count) - 1) is < int.MaxValue and var moves ? $"{moves}" : $"over {MostMoves}";
    }
}
