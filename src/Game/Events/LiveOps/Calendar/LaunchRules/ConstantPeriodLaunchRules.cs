namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>From one start to the next it is always the same time, on the clock where the start time is meant.</summary>
public abstract class ConstantPeriodLaunchRules(LiveOpsActionLaunchRulesData data) : PeriodicLaunchRules(data)
{
    private const int DAYS_IN_WEEK = 7;

    /// <summary>The first start of all, from the beginning of time.</summary>
    protected abstract TimeSpan PeriodShift { get; }

    protected abstract TimeSpan Period { get; }

    public override DateTime GetLastStartedActionDate(DateTime currentTimeUtc)
    {
        var start = GetPeriodStart(StartTime.ToClock(currentTimeUtc.Ticks));
        while (!IsStart(start))
            start -= Period;
        return start;
    }

    public override int GetCountActionFinishesInTimeRange(
        long startDateTicks,
        long endDateTicks,
        LiveOpsActionData actionData,
        IReadOnlyList<IActionLifeTimeData> actionsLifeTimeData,
        out long firstStartTicks,
        out long firstFinishTicks)
    {
        firstStartTicks = firstFinishTicks = long.MaxValue;
        var count = 0;
        foreach (var start in GetActionStartsTicksInTimeRangeWithStartBeforeRange(startDateTicks, endDateTicks))
        {
            var finish = GetActionFinishTicksByStartTicks(start, actionData, actionsLifeTimeData);
            if (finish < startDateTicks || finish > endDateTicks)
                continue;
            count++;
            if (finish < firstFinishTicks)
                (firstStartTicks, firstFinishTicks) = (start, finish);
        }
        return count;
    }

    public override IReadOnlyList<ActionActivity> GetActionActivityInTimeRange(
        long startDateTicks, long endDateTicks, LiveOpsActionData actionData, IReadOnlyList<IActionLifeTimeData> actionsLifeTimes) =>
    [
        .. from start in GetActionStartsTicksInTimeRangeWithStartBeforeRange(startDateTicks, endDateTicks)
           let finish = GetActionFinishTicksByStartTicks(start, actionData, actionsLifeTimes)
           where finish >= startDateTicks
           select new ActionActivity(actionData.ActionId, actionData.ActionType, start, finish),
    ];

    public override long GetLastActionFinishTicks(
        long currentTicks, LiveOpsActionData actionData, IReadOnlyList<IActionLifeTimeData> actionsLifeTimeData)
    {
        var finishes = GetActionStartsTicksInTimeRangeWithStartBeforeRange(currentTicks, currentTicks)
            .Select(start => GetActionFinishTicksByStartTicks(start, actionData, actionsLifeTimeData))
            .Where(finish => finish <= currentTicks)
            .ToList();
        if (finishes.Count > 0)
            return finishes.Max();
        Log.Exception(new InvalidOperationException("#ConstantPeriodLaunchRules# Failed to get last action finish ticks"));
        return long.MinValue;
    }

    /// <summary>Whether the action begins in this period at all.</summary>
    protected virtual bool IsStart(DateTime start) => true;

    /// <summary>The last start before the range, and those in it without its end.</summary>
    private List<long> GetActionStartsTicksInTimeRangeWithStartBeforeRange(long startDateTicks, long endDateTicks)
    {
        var starts = new List<long>();
        var first = GetPeriodStart(StartTime.ToClock(startDateTicks)).Ticks - DAYS_IN_WEEK * Period.Ticks;
        for (var clock = new DateTime(Math.Max(first, PeriodShift.Ticks)); ; clock += Period)
        {
            var start = StartTime.ToUtcTicks(clock);
            if (start >= endDateTicks)
                return starts;
            if (!IsStart(clock))
                continue;
            if (start < startDateTicks)
                starts.Clear();
            starts.Add(start);
        }
    }

    /// <summary>A run that ended early ended when the save says.</summary>
    private long GetActionFinishTicksByStartTicks(long startTicks, LiveOpsActionData actionData, IReadOnlyList<IActionLifeTimeData> actionsLifeTimeData)
    {
        var finish = GetFinishTicks(startTicks, actionData);
        var run = actionsLifeTimeData.FirstOrDefault(run => run.StartTicks == startTicks);
        return run is null ? finish : Math.Min(run.FinishTicks, finish);
    }

    private DateTime GetPeriodStart(DateTime clock) =>
        new(PeriodShift.Ticks + Math.Max((clock.Ticks - PeriodShift.Ticks) / Period.Ticks, 0) * Period.Ticks);
}
