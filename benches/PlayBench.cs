using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Saves;
using Orvat.Framework.User.Impl;
using Workbench;

namespace Bench;

/// <summary>
/// How long a player who agreed to the terms waits, from the start of the process, until the play button can be pressed, over a program that only
/// opens a window and draws a frame.
/// </summary>
internal class PlayBench : IBench
{
    private const string StartIsOver = "[Loader] Loading time is";

    public virtual string Name => "play.ratio";

    public Limit Limit => new(3.7);

    public double Run()
    {
        var folder = Directory.CreateTempSubdirectory("play-");
        var usual = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder.FullName);
        try
        {
            PlayBefore(Path.Combine(folder.FullName, Device.ApplicationId));
            return StartTimes.Ratio(
                () => StartTimes.UntilLine(StartIsOver, StartTimes.Game),
                () => StartTimes.UntilLine(StartTimes.Drawn, StartTimes.Bench, StartTimes.BareWindow));
        }
        finally
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", usual);
            folder.Delete(recursive: true);
        }
    }

    /// <summary>What the player has done by then, beside agreeing.</summary>
    protected virtual void Prepare(Container services)
    {
    }

    private void PlayBefore(string folder)
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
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
        for (var number = 0; number < 8; number++)
            launcher.LaunchAction(new() { ActionData = calendar[number % calendar.Length], WasStartedInPast = true, StartDateTicks = DateTime.UtcNow.Ticks });
    }
}
