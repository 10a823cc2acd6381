using System.Diagnostics;
using System.Globalization;
using Engine;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Workbench.Levels;

namespace Bench;

/// <summary>
/// Prints how often each level is won by someone who swaps anything, and by someone who thinks. Both begin with the same boards each time.
/// Games share static state, so each level is played by processes of its own.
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

    public static void Print(string levelPrefix)
    {
        Console.WriteLine($"{"level",-16}{"moves",6}{"random",8}{"thoughtful",12}   moves that {UsualShare:0%} of thoughtful games need");
        // Each line takes two processes.
        var lines = FindLevels(levelPrefix).AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(Measure);
        foreach (var line in lines)
            Console.WriteLine(line);
    }

    /// <summary>Writes the moves of the level, then a line a game with the moves that it took.</summary>
    public static void Run(string level, string player)
    {
        for (var seed = 1; seed <= Games; seed++)
        {
            using var host = new HeadlessHost();
            var game = new LevelGame(host) { SkipsFinalBlast = true };
            game.Start(level, (ulong)seed);
            var moves = LevelGame.Session.CurrentMoves.Value;
            if (seed == 1)
                Console.WriteLine(moves);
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
        return [.. Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.Levels.Select(level => level.Name).Where(name => name.StartsWith(prefix, StringComparison.Ordinal))];
    }

    private static string Measure(string level)
    {
        var random = Task.Run(() => Play(level, RandomPlayerName));
        var thoughtful = Play(level, ThoughtfulPlayerName);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{level,-16}{thoughtful.Moves,6}{random.Result.WonShare,8:0%}{thoughtful.WonShare,12:0%}   {thoughtful.NeededBy(UsualShare)}");
    }

    private static Result Play(string level, string player)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(WinRates).Assembly.Location, PlayGames, level, player]) { RedirectStandardOutput = true })!;
        var numbers = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
        process.WaitForExit();
        return process.ExitCode == 0 ? new Result(numbers[0], numbers[1..]) : throw new InvalidOperationException($"the {player} games of {level} broke off");
    }

    private sealed record Result(int Moves, List<int> Needed)
    {
        public double WonShare => (double)Needed.Count(needed => needed <= Moves) / Needed.Count;

        public string NeededBy(double share) => Needed.Order().ElementAt((int)(share * Needed.Count) - 1) is < int.MaxValue and var moves ? $"{moves}" : $"over {MostMoves}";
    }
}
