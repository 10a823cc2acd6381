namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>An action that comes again and again at a time of day. It may begin late, but its time runs from then.</summary>
public abstract class PeriodicLaunchRules(LiveOpsActionLaunchRulesData data) : LiveOpsActionLaunchRules(data)
{
    private const long TicksOfWeek = 7 * TimeSpan.TicksPerDay;

    /// <summary>So much later a day begins in the farthest west than in the farthest east.</summary>
    private const long TicksAroundTheWorld = 26 * TimeSpan.TicksPerHour;

    private readonly int _cooldownMinutes = data.CooldownMinutes;
    private readonly bool _isRestartableOnSameStartTime = data.IsRestartableOnSameStartTime;
    private readonly int _minDurationMinutes = data.MinDurationMinutes;
    private readonly int _minDurationMinutesAfterOnboardingCalendar = data.MinDurationMinutesAfterOnboardingCalendar;
    private readonly int[] _months = data.Months ?? [];
    private readonly int[] _monthsForRestart = data.MonthsForRestart ?? [];

    /// <summary>For testers, who want to see an action once more.</summary>
    public bool? IsRestartableOnSameStartTimeOverride { get; set; }

    public bool IsRestartableOnSameStartTime => IsRestartableOnSameStartTimeOverride ?? _isRestartableOnSameStartTime;

    protected StartTime StartTime { get; } = StartTime.Parse(data.StartTime);

    /// <summary>When the action last was due, as clocks show it where its start time is meant.</summary>
    public abstract DateTime GetLastStartedActionDate(DateTime currentTimeUtc);

    public override bool IsLaunchPossible(LaunchCheckParameters parameters, out bool wasStartedInPast, out DateTime startDate)
    {
        var start = base.IsLaunchPossible(parameters, out _, out _) ? GetLaunchTicks(parameters) : null;
        wasStartedInPast = start is not null;
        startDate = new DateTime(start ?? 0, DateTimeKind.Utc);
        return start is not null;
    }

    /// <summary>Reckoned on the clock where the start time is meant, so that a day is a day when clocks are moved.</summary>
    protected long GetFinishTicks(long startTicks, LiveOpsActionData actionData)
    {
        var start = StartTime.ToClock(startTicks);
        return StartTime.ToUtcTicks(start.AddMinutes(actionData.GetDurationInMinutes(Device.ToLocal(startTicks).Ticks)));
    }

    /// <summary>When the time began that the action may still join, if there is one.</summary>
    private long? GetLaunchTicks(LaunchCheckParameters parameters)
    {
        var actionData = parameters.ActionData;
        var lastStart = GetLastStartedActionDate(parameters.CurrentTimeUtc);
        if (_months.Length > 0 && !_months.Contains(lastStart.Month))
            return null;
        if (_monthsForRestart.Length > 0 && parameters.LaunchedBeforeActions.Contains(actionData.ActionId) && !_monthsForRestart.Contains(lastStart.Month))
            return null;

        var now = parameters.CurrentTimeUtc.Ticks;
        var startTicks = StartTime.ToUtcTicks(lastStart);
        var endTicks = GetFinishTicks(startTicks, actionData);
        var isShortenedByOnboarding = _minDurationMinutesAfterOnboardingCalendar > 0 && HasOnboardingEndedWithin(startTicks, endTicks, parameters);
        var minDuration = isShortenedByOnboarding ? _minDurationMinutesAfterOnboardingCalendar : _minDurationMinutes;
        if (now < startTicks || now >= endTicks - minDuration * TimeSpan.TicksPerMinute)
            return null;

        var isRunOnceOnly = !IsRestartableOnSameStartTime
            && (!isShortenedByOnboarding || parameters.IsOnboardingCalendarActive || HasFinishedAgainAfterOnboarding(parameters));
        var lastStartTicks = parameters.LastFinishedActionStartDate.Ticks;
        // One that began between the days, as the first does, may reach into this one. Of a whole week the larger half is worth joining: the next one is far.
        // For whoever flies west the same week only begins once more.
        var isWorthJoining = endTicks - startTicks >= TicksOfWeek && endTicks - now >= (endTicks - startTicks) / 2 && startTicks - lastStartTicks > TicksAroundTheWorld;
        if (isRunOnceOnly && (startTicks <= lastStartTicks || (!isWorthJoining && startTicks < GetFinishTicks(lastStartTicks, actionData))))
            return null;
        return parameters.CurrentTimeUtc >= parameters.LastFinishedActionFinishDate.AddMinutes(_cooldownMinutes) ? startTicks : null;
    }

    private bool HasOnboardingEndedWithin(long startTicks, long endTicks, LaunchCheckParameters parameters)
    {
        return IsWithin(parameters.OnboardingCalendarFinishDateTicks) && parameters.OnboardingCalendarFinishDateTicks > 0
            || parameters.FinishedOnboardingActionsData.Any(finished => !IsRunningGroupAllowed(finished.GetGroups()) && IsWithin(finished.FinishDateTicks));

        bool IsWithin(long ticks) => startTicks <= ticks && ticks <= endTicks;
    }

    private static bool HasFinishedAgainAfterOnboarding(LaunchCheckParameters parameters)
    {
        var finished = parameters.FinishedOnboardingActionsData.FirstOrDefault(finished => finished.ActionId == parameters.ActionData.ActionId);
        return finished is null || parameters.LastFinishedActionFinishDate.Ticks > finished.FinishDateTicks;
    }
}
