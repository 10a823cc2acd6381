/*
 * Spreads numbered games over child processes and gathers their faults. Print cuts the numbers
 * into chunks, and Play starts a process for each with PlayGames, which leads to Run there. The
 * two sides talk through standard output: a fault ends with an empty line, at which Play cuts the
 * text apart again.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;
using Workbench.Restless;

namespace Bench;

/// <summary>Lets restless players loose on the whole game, and prints what they found. Games share static state, so each process plays one after the other.</summary>
internal static class RestlessGames
{
    public const string Name = "restless";
    public const string PlayGames = "--restless";

    private const int GamesOfProcess = 5;
    private const int Minutes = 6;
    private const int LinesOfDiary = 25;

    /// <summary>Answers whether nothing was found.</summary>
    public static bool Print(int games, int first)
    {
        var found = 0;
        // Twelve games from 1 on become 1 to 5, 6 to 10, and 11 to 12. Without buffering a worker
        // takes one chunk at a time, so a slow one holds no others back. There are half as many
        // workers as processors, but at least one.
        var results = Partitioner.Create(Enumerable.Range(first, games).Chunk(GamesOfProcess), EnumerablePartitionerOptions.NoBuffering).AsParallel()
            .WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2)).WithMergeOptions(ParallelMergeOptions.NotBuffered).SelectMany(Play);
        foreach (var fault in results)
        {
            found++;
            Console.WriteLine(fault);
        }
        Console.WriteLine($"{games} games, {found} with a fault");
        return found == 0;
    }

    /// <summary>Writes nothing if all is well, and an empty line behind each fault.</summary>
    public static void Run(int first, int games)
    {
        for (var number = first; number < first + games; number++)
            Run(number);
    }

    private static void Run(int number)
    {
        using var host = new HeadlessHost();
        var player = new RestlessPlayer(host, number);
        try
        {
            player.Play(Minutes);
        }
        catch (Exception exception)
        {
            Console.WriteLine($"Game {number}, from {player.Beginning}: {exception}");
            foreach (var line in player.Diary.TakeLast(LinesOfDiary).Concat(host.LogLines.TakeLast(LinesOfDiary)))
                Console.WriteLine($"    {line}");
            if (Environment.GetEnvironmentVariable("DESCRIBE") == "1")
                Console.WriteLine(host.Describe());
            Console.WriteLine();
        }
    }

    private static IEnumerable<string> Play(int[] numbers)
    {
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [typeof(RestlessGames).Assembly.Location, PlayGames, $"{numbers[0]}", $"{numbers.Length}"]) { RedirectStandardOutput = true })!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // Run catches and prints what a game throws, so another exit code means that the process
        // itself ended early. Behind the last empty line the sentence becomes an entry of its own,
        // which Print counts as a fault.
        if (process.ExitCode != 0)
            output += $"The games from {numbers[0]} on broke off";
        return output.Split("\n\n", StringSplitOptions.RemoveEmptyEntries);
    }
}
