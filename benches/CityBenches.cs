using System.Diagnostics;
using System.Runtime;
using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Scenes;
using Workbench;

namespace Bench;

/// <summary>Seconds of the city at rest that one processor second brings, without a window.</summary>
internal sealed class CitySpeedBench : IBench
{
    private const int FramesPerSecond = 60;
    private const int Seconds = 120;

    /// <summary>Of many thousands. Some are always left.</summary>
    private const int FewMethods = 30;

    public string Name => "city.speed";

    public Limit Limit => new(100, IsLeast: true);

    public double Run()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        CityAtRest.Enter(host);
        // People do something new all the time, so it takes a while until the code for all of it is compiled well.
        for (var compiled = -1L; JitInfo.GetCompiledMethodCount() - compiled > FewMethods; host.Step(Seconds * FramesPerSecond))
            compiled = JitInfo.GetCompiledMethodCount();
        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        host.Step(Seconds * FramesPerSecond);
        process.Refresh();
        return Seconds / (process.TotalProcessorTime - before).TotalSeconds;
    }
}

internal static class CityAtRest
{
    /// <summary>Goes in as players do, and waits until the story has been told.</summary>
    public static void Enter(HeadlessHost host)
    {
        FrontDoor.Enter(host);
        host.StepUntil(() => IsThere, 120);
    }

    public static bool IsThere =>
        Scenes.Find("city") is not null && SceneContext.Latest is { } context && context.Container.TryResolve<ICitySceneController>(out var city) && city.IsCitySceneOpened()
        && !context.Container.Resolve<IScenes>().IsLoading && !context.Container.Resolve<IStoryPointEvents>().IsStoryPointEventsRunning;

    public static async ValueTask EnterHome()
    {
        FrontDoor.GoInSoon();
        await Wait.Until(() => Scenes.Find("contexts/main") is { IsLoaded: true });
        // Nobody is here to close the windows of events.
        Scenes.Find("contexts/main")!.Find<SceneContext>()!.Container.Resolve<LiveOpsActionsLauncher>().IsActionsForceShowBlocked = true;
        await Wait.Until(() => IsThere);
    }
}

/// <summary>Managed bytes that a frame of the city allocates while nobody touches it, and four events count down.</summary>
internal sealed class CityIdleBench : IBench
{
    public string Name => "city.idle.bytes";

    public Limit Limit => new(0);

    public double Run() => FrameBytes.Median("start", async _ =>
    {
        await CityAtRest.EnterHome();
        var services = SceneContext.Latest!.Container;
        var launcher = services.Resolve<LiveOpsActionsLauncher>();
        var calendar = services.Resolve<LiveOpsConfig>().LiveOpsActionsData;
        foreach (var id in (string[])["cascade_apples", "cascade_drops", "cascade_clovers", "vorq_offer"])
            launcher.LaunchAction(new() { ActionData = calendar.Single(action => action.ActionId == id), WasStartedInPast = true, StartDateTicks = Device.UtcNow.Ticks });
    });
}
