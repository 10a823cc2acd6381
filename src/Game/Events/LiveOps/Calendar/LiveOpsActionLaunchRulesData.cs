namespace Orvat.DeveVudodad.LiveOps;

/// <summary>When a live-ops action may be launched.</summary>
public sealed record LiveOpsActionLaunchRulesData
{
    /// <summary>Groups of the running actions.</summary>
    public IncludeExcludeStringPair RunningGroup { get; init; } = new();

    public IncludeExcludeStringPair Cohort { get; init; } = new();

    /// <summary>Ranges of the current level.</summary>
    public IncludeExcludeStringPair Level { get; init; } = new();

    /// <summary>Ranges of the current lives.</summary>
    public IncludeExcludeStringPair Life { get; init; } = new();

    public IncludeExcludeStringPair LaunchedBeforeActions { get; init; } = new();

    public IncludeExcludeStringPair FinishedBeforeActions { get; init; } = new();

    public IncludeExcludeStringPair StarterPackVariant { get; init; } = new();

    /// <summary>"every", or days with commas between them.</summary>
    public string DayOfWeek { get; init; } = "";

    /// <summary>Below 1 the action does not go by months.</summary>
    public int DayOfMonth { get; init; }

    /// <summary>Empty for all.</summary>
    public int[] Months { get; init; } = [];

    /// <summary>As in "9:30 LOCAL".</summary>
    public string StartTime { get; init; } = "";

    /// <summary>Empty for all.</summary>
    public int[] MonthsForRestart { get; init; } = [];

    public int CooldownMinutes { get; init; }

    public bool IsRestartableOnSameStartTime { get; init; }

    /// <summary>With less time left the action does not start any more.</summary>
    public int MinDurationMinutes { get; init; }

    /// <summary>The same while the onboarding calendar reaches into the action's time.</summary>
    public int MinDurationMinutesAfterOnboardingCalendar { get; init; }

    /// <summary>Weeks from one start to the next.</summary>
    public int WeekPeriod { get; init; }

    public int WeekShift { get; init; }

    public bool IsNoAvailableQuests { get; init; }

    public bool IsOnboardingCalendarActive { get; init; }

    public bool RequiresNoPurchases { get; init; }

    /// <summary>Names, one of which is enough.</summary>
    public string RequiresAnyFinishedActions { get; init; } = "";
}

/// <summary>One of the ways in which a live-ops action can be launched.</summary>
public sealed record LiveOpsActionRequirements
{
    public LiveOpsActionLaunchRulesData LaunchRules { get; init; } = new();
}

/// <summary>What is wanted and what is refused: names, or ranges of numbers.</summary>
public sealed record IncludeExcludeStringPair
{
    public string Include { get; init; } = "";

    public string Exclude { get; init; } = "";
}
