using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Engine;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Bench;

/// <summary>
/// Prints how often each level is won by someone who swaps anything, by a beginner who takes the biggest match in sight, and by someone who thinks, and
/// how close it was for the beginner; the first ones also by somebody who has never played such a game. Marks what is too hard, too easy or over too
/// early. All begin with the same boards each time. Games share static state, so each level is played by processes of its own.
/// </summary>
internal static class WinRates
{
    public const string Name = "levels";
    public const string PlayGames = "--games";

    private const int UsualGames = 100;
    private const string UsualSegment = "normal";
    private const string Newcomer = "newcomer";

    /// <summary>What only testers find may still be as hard as it likes.</summary>
    private const string Prototypes = "prototype";

    /// <summary>Whoever thinks at all goes on so far, to tell how many moves the level would need.</summary>
    private const int MostMoves = 60;

    /// <summary>The first levels are there to be won.</summary>
    private const int FirstLevels = 8;

    /// <summary>Behind the parade one level ends with the last moves. Newcomers may need a second try.</summary>
    private const int FirstCloseLevel = 9;

    /// <summary>Whoever meets it has never lost much, so it is milder than the others.</summary>
    private const int FirstHardLevel = 12;

    /// <summary>From here on it should be close now and then, and nobody is a newcomer any more.</summary>
    private const int FirstTenseLevel = 13;

    /// <summary>A win within the last moves was close.</summary>
    private const int LastMoves = 3;

    /// <summary>So was a loss that lacks no more than this of all targets, or a single one.</summary>
    private const double Hair = 0.1;

    /// <summary>Shares of few games tell nothing.</summary>
    private const int FewestGames = 8;

    private static readonly double[] SharesOfBeginners = [0.5, 0.65, 0.8, 0.95];

    private static readonly Dictionary<string, Func<Move>> Players = new()
    {
        ["random"] = RandomPlayer.ChooseMove,
        ["greedy"] = GreedyPlayer.ChooseMove,
        ["thoughtful"] = ThoughtfulPlayer.ChooseMove,
        [Newcomer] = NewcomerPlayer.ChooseMove,
    };

    /// <summary>Answers whether every level is as hard as it should be.</summary>
    public static bool Print(string levelPrefix, int? games)
    {
        Console.WriteLine($"{"",-16}{"",6}{"",10}{"",8}{"",8}{"won in the",12}{"lost by",9}{"",12}   moves in which {string.Join(", ", SharesOfBeginners.Select(share => $"{share:0%}"))}");
        Console.WriteLine($"{"level",-16}{"moves",6}{"newcomer",10}{"random",8}{"greedy",8}{$"last {LastMoves}",12}{"a hair",9}{"thoughtful",12}   of greedy games are won");
        // Each line takes a process for each player.
        var results = Partitioner.Create(FindLevels(levelPrefix), EnumerablePartitionerOptions.NoBuffering).AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(level => Measure(level, games ?? UsualGames));
        var tense = new List<Result>();
        var areAllInRange = true;
        foreach (var (level, line, isInRange, greedy) in results)
        {
            Console.WriteLine(line);
            areAllInRange &= isInRange;
            if (level.Number >= FirstTenseLevel)
                tense.Add(greedy);
        }
        if (tense.Count > 1)
            Console.WriteLine(
                $"{$"from {FirstTenseLevel} on",-40}{tense.Average(level => level.WonShare),8:0%}{Share(tense.SelectMany(level => level.LateWins)),12}{Share(tense.SelectMany(level => level.NearLosses)),9}");
        return areAllInRange;
    }

    /// <summary>Writes the moves of the level, then a line a game: the moves that it took, and whether little was missing when the level's own were over.</summary>
    public static void Run(string level, string player, int games)
    {
        using var host = new HeadlessHost();
        // With WIN_STREAK=1 to 3 as after so many steps of the winning streak.
        LevelStarter.WinStreakStage = int.TryParse(Environment.GetEnvironmentVariable("WIN_STREAK"), out var stage) ? stage : 0;
        // With BLIND=1 as by who never finds out that bonuses can be clicked.
        NewcomerPlayer.IsBlind = Environment.GetEnvironmentVariable("BLIND") == "1";
        for (var seed = 1; seed <= games; seed++)
        {
            var game = new LevelGame(host) { SkipsFinalBlast = true };
            game.Start(level, (ulong)seed);
            var moves = LevelGame.Session.CurrentMoves.Value;
            if (seed == 1)
                Console.WriteLine(moves);
            if (player != Players.Keys.First())
                LevelGame.Session.AddMoves(MostMoves - moves);
            var wasNear = false;
            var made = 0;
            while (game.IsWon is null)
            {
                var move = Players[player]();
                game.Play(move.From, move.To);
                if (++made == moves && game.IsWon is null)
                    wasNear = IsNear(game.Match3.LevelSession.Value!.Goals);
            }
            Console.WriteLine($"{(game.IsWon == true ? made : int.MaxValue)} {(wasNear ? 1 : 0)}");
        }
    }

    private static bool IsNear(ISessionLevelGoal[] goals)
    {
        var missing = goals.Sum(goal => Math.Max(0, goal.LevelGoal.Total - goal.Counter.CurrentValue));
        return missing <= Math.Max(1, Hair * goals.Sum(goal => goal.LevelGoal.Total));
    }

    private static List<Level> FindLevels(string prefix)
    {
        using var host = new HeadlessHost();
        var lessons = Assets.Load<MechanicUniversalTutorialsConfig>("match3/lessons/pieces")!;
        var balance = Assets.Load<LevelsBalanceConfig>("match3/balance")!;
        var pools = Assets.Load<LevelPools>("match3/level-pools")!;
        var mainLevels = pools.GetDefaultPool()!.Levels;
        return
        [
            // The islanders' stories begin anew with 1, but nobody meets them first.
            .. pools.LevelPoolsIds.Where(pool => pool != Prototypes).SelectMany(pool => pools.GetPool(pool)!.Levels)
                .Where(level => level.Name.StartsWith(prefix, StringComparison.Ordinal))
                .Select(level => (level.Name, Number: level.LevelNum + (mainLevels.Contains(level) ? 0 : mainLevels[^1].LevelNum)))
                .Select(level => new Level(level.Name, level.Number, IsHard(balance, level.Name), lessons.GetMechanicTutorialData(level.Number) is not null))
                .OrderBy(level => level.Number),
        ];
    }

    private static (Level Level, string Line, bool IsInRange, Result Greedy) Measure(Level level, int games)
    {
        var plays = Players.Keys.Where(player => player != Newcomer || level.Number < FirstTenseLevel).Select(player => Task.Run(() => Play(level.Name, player, games))).ToList();
        var (random, greedy, thoughtful, newcomer) = (plays[0].Result, plays[1].Result, plays[2].Result, plays.ElementAtOrDefault(3)?.Result);
        var faults = FindFaults(level, greedy, thoughtful, newcomer).ToList();
        return (level, string.Create(
            CultureInfo.InvariantCulture,
            $"{level.Name,-16}{greedy.Moves,6}{(newcomer is null ? "–" : $"{newcomer.WonShare:0%}"),10}{random.WonShare,8:0%}{greedy.WonShare,8:0%}"
            + $"{Share(greedy.LateWins),12}{Share(greedy.NearLosses),9}{thoughtful.WonShare,12:0%}   {string.Join(' ', SharesOfBeginners.Select(share => $"{greedy.NeededBy(share),3}"))}{string.Concat(faults.Select(fault => $"   {fault}"))}"),
            faults.Count == 0, greedy);
    }

    private static IEnumerable<string> FindFaults(Level level, Result greedy, Result thoughtful, Result? newcomer)
    {
        if (newcomer is not null && FindFault(newcomer, level.ShareForNewcomer) is { } forNewcomer)
            yield return $"{Newcomer} {forNewcomer}";
        if (FindFault(greedy, level.ShareForGreedy) is { } forGreedy)
            yield return $"greedy {forGreedy}";
        if (FindFault(thoughtful, level.ShareForThoughtful) is { } forThoughtful)
            yield return $"thoughtful {forThoughtful}";
        if (level.Number < FirstTenseLevel)
            yield break;
        if (greedy.LateWins.Count >= FewestGames && greedy.LateWins.Count(isLate => isLate) < 0.2 * greedy.LateWins.Count)
            yield return "won early";
        if (greedy.NearLosses.Count >= FewestGames && greedy.NearLosses.Count(isNear => isNear) < 0.25 * greedy.NearLosses.Count)
            yield return "lost from afar";
    }

    private static string? FindFault(Result result, (double Least, double Most) range) =>
        result.WonShare >= range.Least && result.WonShare <= range.Most ? null : $"should win {range.Least:0%} to {range.Most:0%}";

    private static string Share(IEnumerable<bool> games)
    {
        var all = games.ToList();
        return all.Count < FewestGames ? "–" : $"{(double)all.Count(isSo => isSo) / all.Count:0%}";
    }

    private static Result Play(string level, string player, int games)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(WinRates).Assembly.Location, PlayGames, level, player, $"{games}"]) { RedirectStandardOutput = true })!;
        var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        return process.ExitCode == 0
            ? new Result(int.Parse(lines[0]), [.. lines[1..].Select(line => line.Split(' ')).Select(game => (int.Parse(game[0]), game[1] == "1"))])
            : throw new InvalidOperationException($"the {player} games of {level} broke off");
    }

    private static bool IsHard(LevelsBalanceConfig balance, string level) =>
        balance.TryGetLevelBalance(level, out var own, balance.DefaultBalanceId, UsualSegment) && own.Complexity != LevelComplexity.Normal;

    private sealed record Level(string Name, int Number, bool IsHard, bool ShowsPiece)
    {
        public (double Least, double Most) ShareForNewcomer => (Number <= FirstLevels ? 0.9 : IsHard ? 0 : Number == FirstCloseLevel ? 0.6 : 0.75, 1);

        public (double Least, double Most) ShareForGreedy =>
            Number <= FirstLevels ? (0.95, 1) : Number == FirstCloseLevel ? (0.8, 1) : Number == FirstHardLevel ? (0.35, 0.6) : IsHard ? (0.25, 0.5) : ShowsPiece ? (0.65, 0.95) : (0.45, 0.85);

        public (double Least, double Most) ShareForThoughtful =>
            Number <= FirstLevels || ShowsPiece ? (0.85, 1) : Number == FirstHardLevel ? (0.5, 0.8) : IsHard ? (0.4, 0.65) : (0.65, 0.95);
    }

    private sealed record Result(int Moves, List<(int Needed, bool WasNear)> Games)
    {
        public double WonShare => (double)LateWins.Count / Games.Count;

        public List<bool> LateWins => [.. Games.Where(game => game.Needed <= Moves).Select(game => game.Needed > Moves - LastMoves)];

        public List<bool> NearLosses => [.. Games.Where(game => game.Needed > Moves).Select(game => game.WasNear)];

        public string NeededBy(double share) =>
            Games.Select(game => game.Needed).Order().ElementAt((int)Math.Ceiling(share * Games.Count) - 1) is < int.MaxValue and var moves ? $"{moves}" : "–";
    }
}
