using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;
using Workbench.Restless;

namespace Bench;

/// <summary>Lets restless players loose on the whole game, and prints what they found. Games share static state, so each process plays one after the other.</summary>
internal static class RestlessGames
{
    public const string Name = "restless";
    public const string PlayGame = "--restless";

    private const int Minutes = 10;
    private const int LinesOfDiary = 25;

    /// <summary>Answers whether nothing was found.</summary>
    public static bool Print(int games, int first)
    {
        var found = 0;
        var results = Partitioner.Create(Enumerable.Range(first, games), EnumerablePartitionerOptions.NoBuffering).AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2)).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(Play);
        foreach (var fault in results.Where(fault => fault.Length > 0))
        {
            found++;
            Console.WriteLine(fault);
        }
        Console.WriteLine($"{games} games, {found} with a fault");
        return found == 0;
    }

    /// <summary>Writes nothing if all is well.</summary>
    public static void Run(int number)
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
        }
    }

    private static string Play(int number)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(RestlessGames).Assembly.Location, PlayGame, $"{number}"]) { RedirectStandardOutput = true })!;
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? output : $"Game {number} broke off\n{output}";
    }
}
