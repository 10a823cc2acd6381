namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>How things stand when a rule is asked whether its action may begin.</summary>
public readonly record struct LaunchCheckParameters()
{
    /// <summary>The groups of all running actions.</summary>
    public IReadOnlySet<string> RunningGroup { get; init; } = new HashSet<string>();

    public string Cohort { get; init; } = "";

    /// <summary>How many levels the player has passed.</summary>
    public int Level { get; init; }

    public int Life { get; init; }

    public IReadOnlyCollection<string> LaunchedBeforeActions { get; init; } = [];

    public IReadOnlyCollection<string> FinishedBeforeActions { get; init; } = [];

    public bool IsNoAvailableQuests { get; init; }

    public bool IsOnboardingCalendarActive { get; init; }

    public string StarterPackVariant { get; init; } = "";

    public bool HasVerifiedPurchases { get; init; }

    /// <summary>0 if it hasn't ended.</summary>
    public long OnboardingCalendarFinishDateTicks { get; init; }

    public DateTime CurrentTimeUtc { get; init; }

    /// <summary>The last run of this action that is over; the beginning of time if there was none.</summary>
    public DateTime LastFinishedActionStartDate { get; init; }

    public DateTime LastFinishedActionFinishDate { get; init; }

    /// <summary>As the rule under test wants it.</summary>
    public LiveOpsActionData ActionData { get; init; } = new();

    public IReadOnlyList<IFinishedOnboardingActionData> FinishedOnboardingActionsData { get; init; } = [];
}
