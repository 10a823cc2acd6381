/*
 * Plays the levels of the default pool and prints the coins, crystals and lost lives after each
 * milestone. Print is the parent side: through Play it starts this assembly again for each level,
 * several at a time. Run plays the games of one level and writes a line for each to standard
 * output, which Play parses, so a change to that format must be made in both. The average worth of
 * a level then goes to EventWorths.Print as the measure for events.
 */
using System.Diagnostics;
using System.Globalization;
using Engine;
using Newtonsoft.Json;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Bench;

/// <summary>
/// Prints what a thoughtful player has earned by levels and chapters, and how many lives that took; then what events bring beside it. What docs/economy.md says of it
/// comes from here.
/// </summary>
internal static class Earnings
{
    public const string Name = "earnings";
    public const string PlayGames = "--earn";

    /// <summary>
    /// Run plays seeds 1 to 8 and Play divides the wins by the same number: six wins give a share
    /// of 0.75.
    /// </summary>
    private const int Games = 8;

    /// <summary>
    /// EventWorths.Of uses this rate too, so levels and events are compared in the same coins.
    /// </summary>
    public const int CoinsForCrystal = 10;

    private static readonly int[] Milestones = [10, 25, 50, 90];

    public static void Print()
    {
        // AsOrdered keeps the list in the order of the pool, which the milestones below count
        // through.
        var levels = FindLevels().AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2)).Select(Play).ToList();
        var chapters = FindChapters();
        Console.WriteLine($"{levels.Count} levels, which come again after the last\n{"levels won",10}{"coins",8}{"crystals",10}{"of chapters",13}{"lives lost",12}");
        foreach (var milestone in Milestones)
        {
            // Wraps round past the last level: with 40 levels, number 45 is levels[5] again.
            var played = Enumerable.Range(0, milestone).Select(number => levels[number % levels.Count]).ToList();
            // A level won in a share of 0.8 of its games takes 1 / 0.8 = 1.25 tries, so 0.25 lives
            // are lost on it.
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{milestone,10}{played.Sum(level => level.Coins),8:0}{played.Sum(level => level.Crystals),10}"
                + $"{chapters.Where(chapter => chapter.LastLevel <= milestone).Sum(chapter => chapter.Coins),13}{played.Sum(level => 1 / level.WonShare - 1),12:0.0}"));
        }
        EventWorths.Print(levels.Average(level => level.Coins + level.Crystals * CoinsForCrystal) + chapters.Sum(chapter => chapter.Coins) / (double)levels.Count);
    }

    /// <summary>Writes a line a game with the coins and crystals that it paid, -1 for a lost one.</summary>
    public static void Run(string level)
    {
        for (var seed = 1; seed <= Games; seed++)
        {
            using var host = new HeadlessHost();
            var game = new LevelGame(host);
            game.Start(level, (ulong)seed);
            var reward = "";
            game.Match3.OnSessionWin += session =>
                reward = $"{session.CollectedResourcesScores + session.CollectedScoresByBomb} {game.Match3.GetCrystalRewardByLevelComplexity(session.LevelData.Complexity)}";
            while (game.IsWon is null)
            {
                var move = ThoughtfulPlayer.ChooseMove();
                game.Play(move.From, move.To);
            }
            Console.WriteLine(game.IsWon == true ? reward : "-1");
        }
    }

    private static List<string> FindLevels()
    {
        using var host = new HeadlessHost();
        return [.. Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.Levels.Select(level => level.Name)];
    }

    /// <summary>The number of the level that completes each chapter, and what it pays.</summary>
    private static List<(int LastLevel, int Coins)> FindChapters()
    {
        using var host = new HeadlessHost();
        var stages = Assets.Load<ContentScalingConfig>("quests/stages")!;
        var rewards = JsonConvert.DeserializeObject<ChaptersBalance>(Assets.Load<TextAsset>("chapters/balance")!.Text)!;
        var level = 0;
        // The variable level runs on across chapters: chapters of 5 and 7 stages end at levels 5
        // and 12. The selector must therefore run once for each chapter and in order.
        return
        [
            .. Assets.Load<ChaptersConfig>("chapters/chapters")!.ChapterDatas.Select(chapter =>
            {
                foreach (var quest in chapter.QuestsForCompletion)
                    for (var goal = 0; stages.TryGetStages(quest, goal, out var count); goal++)
                        level += count;
                rewards.TryGetChapterRewards(chapter.ChapterId, out var paid);
                return (level, paid.Where(reward => reward.TokenId == (int)TokenId.Coin).Sum(reward => reward.Amount));
            }),
        ];
    }

    private static (double Coins, int Crystals, double WonShare) Play(string level)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(Earnings).Assembly.Location, PlayGames, level]) { RedirectStandardOutput = true })!;
        var won = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => line != "-1")
            .Select(line => line.Split(' ').Select(int.Parse).ToArray()).ToList();
        // Waiting comes after reading to the end, since a child that fills the pipe would
        // otherwise never exit.
        process.WaitForExit();
        // A level without a single win also throws, as it has no average and its share of 0 would
        // make the lost lives infinite.
        return process.ExitCode == 0 && won.Count > 0
            ? (won.Average(reward => reward[0]), won[0][1], (double)won.Count / Games)
            : throw new InvalidOperationException($"The games of {level} broke off");
    }
}
