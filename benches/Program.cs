/*
 * Chooses by the arguments what this process does. The switch serves child processes and the
 * reports that have a name of their own, and each of its cases returns. After it, no argument
 * starts a child for each area, while an argument is taken as the beginning of bench names, whose
 * figures are measured here one after the other inside PlayApart.
 */
using System.Diagnostics;
using System.Globalization;
using Bench;
using Engine;

Log.Handler = new ProblemsOnly();
switch (args)
{
    case [StartTimes.BareWindow]:
        StartTimes.OpenBareWindow();
        return;
    case [MemoryOfGame.PlayGame]:
        MemoryOfGame.Run();
        return;
    case [WinRates.PlayGames, var level, var player, var games]:
        WinRates.Run(level, player, int.Parse(games));
        return;
    case [RestlessGames.PlayGames, var first, var games]:
        RestlessGames.Run(int.Parse(first), int.Parse(games));
        return;
    case [RestlessGames.Name, ..]:
        Environment.ExitCode = RestlessGames.Print(args.Length > 1 ? int.Parse(args[1]) : 10, args.Length > 2 ? int.Parse(args[2]) : 1) ? 0 : 1;
        return;
    case [FirstUses.Name]:
        PlayApart(FirstUses.Write);
        return;
    case [Earnings.PlayGames, var level]:
        Earnings.Run(level);
        return;
    case [Earnings.Name]:
        Earnings.Print();
        return;
    case [Earnings.Name, var levelWorth]:
        EventWorths.Print(double.Parse(levelWorth, CultureInfo.InvariantCulture));
        return;
    case [WinRates.Name, ..]:
        Environment.ExitCode = WinRates.Print(args.ElementAtOrDefault(1) ?? "", args.Length > 2 ? int.Parse(args[2]) : null) ? 0 : 1;
        return;
}

// The query is lazy, so each pass over it creates the benches anew. A class that implements IBench
// and has a public constructor without parameters needs no other registration.
var benches = typeof(IBench).Assembly.GetTypes()
    .Where(type => type is { IsClass: true, IsAbstract: false } && typeof(IBench).IsAssignableFrom(type))
    .Select(type => (IBench)Activator.CreateInstance(type)!)
    .OrderBy(bench => bench.Name, StringComparer.Ordinal);
if (args.Length == 0)
{
    // Each area in a process of its own: the runtime compiles code for what has run before, which changes what comes after.
    foreach (var area in benches.Select(bench => bench.Name.Split('.')[0]).Distinct())
    {
        // Both level.frame.ratio and level.start.ratio give the area "level" and so share one
        // child.
        using var process = Process.Start("dotnet", [StartTimes.Bench, area]);
        process.WaitForExit();
        // The bitwise or keeps the failure of an earlier child when later ones end with 0.
        Environment.ExitCode |= process.ExitCode;
    }
    return;
}

PlayApart(() =>
{
    // The argument "play" takes both play.events.ratio and play.ratio.
    foreach (var bench in benches.Where(bench => bench.Name.StartsWith(args[0], StringComparison.Ordinal)))
    {
        var figure = bench.Run();
        var verdict = bench.Limit.Holds(figure) ? "" : ", does not hold";
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{bench.Name} {figure:0.##} ({bench.Limit}{verdict}){bench.Note}"));
    }
});

// Whoever plays on this computer keeps their game, and no news meant for them waits at home for somebody to close it.
static void PlayApart(Action play)
{
    var folder = Directory.CreateTempSubdirectory("bench-");
    Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder.FullName);
    try
    {
        play();
    }
    finally
    {
        folder.Delete(recursive: true);
    }
}
