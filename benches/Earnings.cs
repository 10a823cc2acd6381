using System.Diagnostics;
using System.Globalization;
using Engine;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Bench;

/// <summary>Prints what a thoughtful player has earned by levels alone, and how many lives that took. What docs/economy.md says of it comes from here.</summary>
internal static class Earnings
{
    public const string Name = "earnings";
    public const string PlayGames = "--earn";

    private const int Games = 8;

    private static readonly int[] Milestones = [10, 25, 50, 90];

    public static void Print()
    {
        var levels = FindLevels().AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2)).Select(Play).ToList();
        Console.WriteLine($"{levels.Count} levels, which come again after the last\n{"levels won",10}{"coins",8}{"lives lost",12}");
        foreach (var milestone in Milestones)
        {
            var played = Enumerable.Range(0, milestone).Select(number => levels[number % levels.Count]).ToList();
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture, $"{milestone,10}{played.Sum(level => level.Coins),8:0}{played.Sum(level => 1 / level.WonShare - 1),12:0.0}"));
        }
    }

    /// <summary>Writes a line a game with the coins that it paid, -1 for a lost one.</summary>
    public static void Run(string level)
    {
        for (var seed = 1; seed <= Games; seed++)
        {
            using var host = new HeadlessHost();
            var game = new LevelGame(host);
            game.Start(level, (ulong)seed);
            var coins = 0;
            game.Match3.OnSessionWin += session => coins = session.CollectedResourcesScores + session.CollectedScoresByBomb;
            while (game.IsWon is null)
            {
                var move = ThoughtfulPlayer.ChooseMove();
                game.Play(move.From, move.To);
            }
            Console.WriteLine(game.IsWon == true ? coins : -1);
        }
    }

    private static List<string> FindLevels()
    {
        using var host = new HeadlessHost();
        return [.. Assets.Load<Match3ResourcesProvider>("match3/resources")!.GetAllLevelIds().OrderBy(name => LevelDataFromNameProvider.GetLevelNumber(name, 0))];
    }

    private static (double Coins, double WonShare) Play(string level)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(Earnings).Assembly.Location, PlayGames, level]) { RedirectStandardOutput = true })!;
        var won = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).Where(coins => coins >= 0).ToList();
        process.WaitForExit();
        return process.ExitCode == 0 && won.Count > 0 ? (won.Average(), (double)won.Count / Games) : throw new InvalidOperationException($"The games of {level} broke off");
    }
}
