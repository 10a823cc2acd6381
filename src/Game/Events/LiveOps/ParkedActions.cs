namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// Runs that a wrong clock has ended. Nobody can tell by then, so the long ones keep what they know: when the clock shows their time again, they go on. What began
/// meanwhile, and by the right clock is yet to come, waits for its own time in the same way.
/// </summary>
public static class ParkedActions
{
    /// <summary>The true one, and one that a wrong clock began.</summary>
    private const int MostRunsOfAction = 2;

    public static void Park(ILiveOpsActionsSave save, BaseLiveOpsAction action) => Park(save, action.GetSaveData());

    /// <summary>Makes room for those that are due, before the running ones are launched from the save.</summary>
    public static void SetFutureAside(ILiveOpsActionsSave save, long now)
    {
        var due = save.GetParkedActionsSaveData().Where(parked => IsDue(parked, now)).Select(parked => parked.ActionData.ActionId).ToHashSet();
        var running = save.GetLaunchedActionsSaveData();
        var future = running.Where(launched => launched.StartDateTicks > now && due.Contains(launched.ActionData.ActionId)).ToList();
        if (future.Count == 0)
            return;
        save.ResetLaunchedActionsSaveData(running.Except(future));
        future.ForEach(launched => Park(save, launched));
    }

    /// <summary>They are parked no longer.</summary>
    public static IReadOnlyList<LiveOpsActionLaunchData> TakeDue(ILiveOpsActionsSave save, long now, IEnumerable<string> runningActionIds)
    {
        var parked = save.GetParkedActionsSaveData();
        var due = parked.Where(launch => IsDue(launch, now)).ExceptBy(runningActionIds, launch => launch.ActionData.ActionId).ToList();
        if (due.Count > 0)
            save.ResetParkedActionsSaveData(parked.Except(due));
        return due;
    }

    private static void Park(ILiveOpsActionsSave save, LiveOpsActionLaunchData data)
    {
        // Older saves don't say it.
        if (data.EndDateTicks == 0)
            data.EndDateTicks = data.StartDateTicks + data.ActionData.GetDurationInSeconds(Device.ToLocal(data.StartDateTicks).Ticks) * TimeSpan.TicksPerSecond;
        var parked = save.GetParkedActionsSaveData().Where(other => GetRun(other) != GetRun(data)).ToList();
        var former = parked.Where(other => other.ActionData.ActionId == data.ActionData.ActionId).SkipLast(MostRunsOfAction - 1).ToList();
        save.ResetParkedActionsSaveData([.. parked.Except(former), data]);
    }

    private static bool IsDue(LiveOpsActionLaunchData parked, long now) => parked.StartDateTicks <= now && now < parked.EndDateTicks;

    private static (string ActionId, long StartTicks) GetRun(LiveOpsActionLaunchData data) => (data.ActionData.ActionId, data.StartDateTicks);
}
