/*
 * Times starts of the game for a player who already has a save. Run makes a temporary data folder,
 * has PlayBefore enter the city and save there within this process, and then hands over to
 * base.Run for the measurement. Prepare runs between entering and saving, so that what a derived
 * bench launches there comes before the save.
 */
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Saves;
using Orvat.Framework.User.Impl;
using Workbench;

namespace Bench;

/// <summary>Until a player who agreed to the terms can press the play button.</summary>
internal class PlayBench : StartRatioBench
{
    private const string StartIsOver = "[Loader] Loading time is";

    public override string Name => "play.ratio";

    public override Limit Limit => new(3.7);

    public override double Run()
    {
        var folder = Directory.CreateTempSubdirectory("play-");
        var usual = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder.FullName);
        try
        {
            PlayBefore(Path.Combine(folder.FullName, Device.ApplicationId));
            return base.Run();
        }
        finally
        {
            // Benches of one area share a process, so the next one has to find the former value;
            // null removes the variable.
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", usual);
            folder.Delete(recursive: true);
        }
    }

    protected override Start Measure() => StartTimes.UntilLine(StartIsOver, StartTimes.Game);

    /// <summary>What the player has done by then, beside agreeing.</summary>
    protected virtual void Prepare(Container services)
    {
    }

    private void PlayBefore(string folder)
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        // Set after the host is made, since a host has a folder of its own.
        Folders.Root = folder;
        CityAtRest.Enter(host);
        var services = SceneContext.Latest!.Container;
        Prepare(services);
        services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.ApplicationQuit);
        host.Step(5);
    }
}

/// <summary>The same with eight events running. They may not cost the start anything.</summary>
internal sealed class PlayWithEventsBench : PlayBench
{
    public override string Name => "play.events.ratio";

    protected override void Prepare(Container services)
    {
        var launcher = services.Resolve<LiveOpsActionsLauncher>();
        var calendar = services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Where(entry => entry.IsActive).ToArray();
        // Goes round the active entries when there are fewer than eight: with three, the indexes
        // are 0, 1, 2, 0, 1, 2, 0, 1. At least one must be active, or the remainder divides by
        // zero.
        for (var number = 0; number < 8; number++)
            launcher.LaunchAction(new() { ActionData = calendar[number % calendar.Length], WasStartedInPast = true, StartDateTicks = DateTime.UtcNow.Ticks });
    }
}
