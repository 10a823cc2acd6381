/*
 * Measures resident memory in a child process and hands the figures to the benches through
 * Megabytes. Measure starts the bench program with PlayGame, which leads to Run; there a
 * CalmPlayer plays twenty levels on a HeadlessHost while Draw hangs on the frame loop. Tell prints
 * a line after level 9 and another after level 20, and Measure reads them back in that order.
 * Index 0 is therefore the early figure and index 1 the late one.
 */
using System.Diagnostics;
using System.Globalization;
using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui;
using Raylib_cs;
using Workbench;
using Workbench.Levels;
using Workbench.Restless;

namespace Bench;

/// <summary>Plays the whole game in a window, in a process of its own, and says what it holds in memory at home.</summary>
internal static class MemoryOfGame
{
    public const string PlayGame = "--memory";

    private const int Windows = 10;
    private const int SecondsToRest = 15;

    /// <summary>Frames are drawn seldom: what a picture needs it needs from the first time on.</summary>
    private const int FramesBetweenPictures = 55;

    /// <summary>
    /// Ascending, because the last entry ends the loop in Run and the first one decides when the
    /// windows open; the count also tells Measure how many lines to take.
    /// </summary>
    private static readonly int[] Levels = [9, 20];

    /// <summary>After so many levels each.</summary>
    public static Lazy<double[]> Megabytes { get; } = new(Measure);

    public static void Run()
    {
        using var host = new HeadlessHost();
        using var window = GameWindow.Open("Memory", (1024, 1120)) ?? throw new InvalidOperationException("the bench needs a window");
        Input.Source = host.Input;
        FrameLoop.Subscribe(FramePhase.FrameEnd, Draw, FrameOrder.Canvases);
        WorkbenchComponents.Use();
        Device.IsDebugBuild = false;
        host.Load("start");
        host.StepUntil(static () => SceneContext.Latest is not null);
        var player = new CalmPlayer(host, new Random(1), static _ => { });
        player.ComeToRest();
        for (var level = 1; level <= Levels[^1]; level++)
        {
            player.BeginLevel();
            GoHome(player);
            if (level == Levels[0])
                OpenWindows(host, player);
            // At level 9 the windows have already been opened, so the first figure includes them.
            if (Levels.Contains(level))
                Tell(host);
        }
    }

    private static double[] Measure()
    {
        // As in the published game.
        var start = new ProcessStartInfo("dotnet", [StartTimes.Bench, PlayGame]) { RedirectStandardOutput = true, Environment = { ["DOTNET_TieredPGO"] = "0" } };
        using var process = Process.Start(start)!;
        // Read to the end before waiting: a child whose pipe is full would block, and WaitForExit
        // would not return.
        var said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return [.. said.Split('\n', StringSplitOptions.RemoveEmptyEntries).TakeLast(Levels.Length).Select(line => double.Parse(line, CultureInfo.InvariantCulture))];
    }

    private static void Draw()
    {
        // Lets frames 0, 55, 110 and so on through.
        if (GameTime.Frame % FramesBetweenPictures != 0)
            return;
        Picture.Draw();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Those of the events that run, one of each kind, and then of the shops.</summary>
    private static void OpenWindows(HeadlessHost host, CalmPlayer player)
    {
        var services = LevelGame.Services;
        var launcher = services.Resolve<LiveOpsActionsLauncher>();
        foreach (var action in services.Resolve<LiveOpsConfig>().LiveOpsActionsData.DistinctBy(action => action.ActionType))
            launcher.LaunchAction(new() { ActionData = action, WasStartedInPast = true, StartDateTicks = Device.UtcNow.Ticks });
        GoHome(player);
        var seen = new HashSet<string>();
        while (seen.Count < Windows)
        {
            // Add answers true only for a name not met before, so First both picks the next new
            // icon and records it; it throws if no new one is there. Icons are searched again each
            // time round.
            FindIcons().First(icon => seen.Add(NameOf(icon))).Click();
            host.Step(120);
            GoHome(player);
        }
    }

    /// <summary>Some windows lead into a level.</summary>
    private static void GoHome(CalmPlayer player)
    {
        player.ComeToRest();
        while (RandomPlayer.HasTurn)
        {
            LevelGame.Services.Resolve<BaseMatch3SceneSubmodule>().InvokeCheatsCompleteScenario().Forget();
            player.ComeToRest();
        }
    }

    /// <summary>Those of events come first.</summary>
    private static IEnumerable<Button> FindIcons() =>
        CalmPlayer.FindButtons().Where(button => button.SceneObject.GetComponentInParents<Hud>() is not null).OrderBy(button => ViewOf(button) is null);

    private static string NameOf(Button icon) => ViewOf(icon)?.HudViewType.ToString() ?? icon.SceneObject.Name;

    private static HudView? ViewOf(Button icon) => icon.SceneObject.GetComponentInParents<HudView>();

    private static void Tell(HeadlessHost host)
    {
        host.Step(SecondsToRest * 60);
        using var process = Process.GetCurrentProcess();
        // Whole megabytes: the integer division drops the rest, so 650.9 prints as 650.
        Console.WriteLine((process.WorkingSet64 / (1 << 20)).ToString(CultureInfo.InvariantCulture));
    }
}
