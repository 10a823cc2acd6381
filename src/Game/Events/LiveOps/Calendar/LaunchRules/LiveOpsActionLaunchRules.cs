namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>Whether an action may begin. This kind knows no times: it may whenever its conditions hold.</summary>
public class LiveOpsActionLaunchRules(LiveOpsActionLaunchRulesData data)
{
    private readonly IncludeExcludeRangesPair _level = new(data.Level);
    private readonly IncludeExcludeRangesPair _life = new(data.Life);
    private readonly NamesCondition _runningGroup = new(data.RunningGroup);
    private readonly NamesCondition _cohort = new(data.Cohort);
    private readonly NamesCondition _starterPackVariants = new(data.StarterPackVariant);
    private readonly NamesCondition _launchedBeforeActions = new(data.LaunchedBeforeActions);
    private readonly NamesCondition _finishedBeforeActions = new(data.FinishedBeforeActions);
    private readonly string[] _requiresAnyFinishedActions = ParamsSplitter.SplitParameters(data.RequiresAnyFinishedActions);
    private readonly bool _isStartedOnlyOnNoAvailableQuests = data.IsNoAvailableQuests;
    private readonly bool _requiresNoPurchases = data.RequiresNoPurchases;

    public bool IsOnboardingCalendarLaunchRule { get; } = data.IsOnboardingCalendarActive;

    /// <summary>Whether only one single level makes it begin.</summary>
    public bool IsTriggeredOnlyByLevel => _level.IncludeRanges is [{ Interval: 0 }];

    public bool IsMatchLevelRequirement(int level) => _level.IsValueMatchIncludeExcludeRanges(level);

    /// <summary>The entry that the action runs with.</summary>
    public virtual LiveOpsActionData GetActionDataForVariant(LiveOpsActionData actionData) => actionData;

    /// <param name="startDate">When the action's time began, in UTC.</param>
    public virtual bool IsLaunchPossible(LaunchCheckParameters parameters, out bool wasStartedInPast, out DateTime startDate)
    {
        wasStartedInPast = false;
        startDate = Device.UtcNow;
        return IsRunningGroupAllowed(parameters.RunningGroup)
            && _cohort.AllowsAny([parameters.Cohort])
            && _launchedBeforeActions.AllowsAny(parameters.LaunchedBeforeActions)
            && _finishedBeforeActions.AllowsAny(parameters.FinishedBeforeActions)
            && _level.IsValueMatchIncludeExcludeRanges(parameters.Level)
            && _life.IsValueMatchIncludeExcludeRanges(parameters.Life)
            && (parameters.IsNoAvailableQuests || !_isStartedOnlyOnNoAvailableQuests)
            && parameters.IsOnboardingCalendarActive == IsOnboardingCalendarLaunchRule
            && _starterPackVariants.AllowsAny([parameters.StarterPackVariant])
            && !(_requiresNoPurchases && parameters.HasVerifiedPurchases)
            && (_requiresAnyFinishedActions.Length == 0 || _requiresAnyFinishedActions.Any(parameters.FinishedBeforeActions.Contains));
    }

    public virtual int GetCountActionFinishesInTimeRange(
        long startDateTicks,
        long endDateTicks,
        LiveOpsActionData actionData,
        IReadOnlyList<IActionLifeTimeData> actionsLifeTimeData,
        out long firstStartTicks,
        out long firstFinishTicks)
    {
        firstStartTicks = 0;
        firstFinishTicks = 0;
        return 0;
    }

    /// <summary>The times that reach into the range, oldest first.</summary>
    public virtual IReadOnlyList<ActionActivity> GetActionActivityInTimeRange(
        long startDateTicks, long endDateTicks, LiveOpsActionData actionData, IReadOnlyList<IActionLifeTimeData> actionsLifeTimes) => [];

    public virtual long GetLastActionFinishTicks(
        long currentTicks, LiveOpsActionData actionData, IReadOnlyList<IActionLifeTimeData> actionsLifeTimeData) => 0;

    /// <summary>All groups to include must run, not just one of them.</summary>
    protected bool IsRunningGroupAllowed(IReadOnlyCollection<string> groups) => _runningGroup.AllowsAll(groups);

    private sealed class NamesCondition(IncludeExcludeStringPair pair)
    {
        private readonly string[] _included = ParamsSplitter.SplitParameters(pair.Include);
        private readonly string[] _excluded = ParamsSplitter.SplitParameters(pair.Exclude);

        public bool AllowsAny(IReadOnlyCollection<string> names) =>
            !_excluded.Any(names.Contains) && (_included.Length == 0 || _included.Any(names.Contains));

        public bool AllowsAll(IReadOnlyCollection<string> names) => !_excluded.Any(names.Contains) && _included.All(names.Contains);
    }
}
