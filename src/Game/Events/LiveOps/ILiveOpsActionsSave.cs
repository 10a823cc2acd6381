namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Live-ops actions, running and past, and what they go by. Ticks are in UTC.</summary>
public interface ILiveOpsActionsSave
{
    /// <summary>Raised with the new cohort.</summary>
    event Action<string>? OnCohortChanged;

    event Action? OnZeroWeekStarted;

    /// <summary>The player's payer cohort; empty until one was assigned.</summary>
    string UserCohort { get; set; }

    /// <summary>In dollars.</summary>
    float LastPurchaseSinceCohortChange { get; set; }

    int CohortDowngradeLag { get; set; }

    long LastSkipActionsCheckTicks { get; set; }

    /// <summary>Where the current life of the cohort is anchored; 0 if nowhere.</summary>
    long CohortLifeAnchorTicks { get; set; }

    /// <summary>Set here, it tells nobody.</summary>
    bool IsZeroWeek { get; set; }

    /// <summary>In dollars.</summary>
    float MaxCheckInCurrentLife { get; set; }

    bool HadConfirmingPurchaseInLife { get; set; }

    string SegmentationPolicyId { get; set; }

    bool BankRedDotPendingDailyAfterPurchase { get; set; }

    bool BankRedDotPendingDailyNewBalance { get; set; }

    string BankRedDotQualifiedDailyGuid { get; set; }

    long BankRedDotLastOpenedTicks { get; set; }

    /// <summary>What events paid at their end and nobody has told the player yet, by token.</summary>
    IDictionary<int, int> UntoldRewards { get; }

    /// <summary>The ids of those events in the calendar.</summary>
    IList<string> UntoldEvents { get; }

    /// <summary>The types of the events that have explained themselves. Older ones have a property each.</summary>
    IList<string> ShownTutorials { get; }

    bool WasBattlePassTutorialShown { get; set; }

    bool WasUskanBingoTutorialShown { get; set; }

    bool WasJuuskoTutorialShown { get; set; }

    bool WasPuppetShowTutorialShown { get; set; }

    bool WasStarsChallengeTutorialShown { get; set; }

    bool WasMergeTutorialShown { get; set; }

    bool WasTrashTutorialShown { get; set; }

    bool WasLavaQuestTutorialShown { get; set; }

    bool WasArcheryArenaTutorialShown { get; set; }

    bool WasArcheryArenaStartTutorialShown { get; set; }

    bool WasOnboardingCalendarStarted { get; set; }

    long OnboardingCalendarFinishDateTicks { get; set; }

    /// <summary>Sets the zero week and tells of its beginning.</summary>
    void ApplyIsZeroWeek(bool value);

    IActionLifeTimeData? GetLastFinishedActionLifeTime(string actionId);

    /// <summary>The latest finish of each action, the last one last. The list follows later changes.</summary>
    IReadOnlyList<IFinishedOnboardingActionData> GetFinishedOnboardingActionsData();

    void AddOnboardingActionFinishData(string actionId, string[] groups, long finishDateTicks);

    /// <summary>Keeps only the newest ones, as many as the limit says.</summary>
    void AddLastFinishedActionLifeTime(
        string actionId, long startTicks, long finishTicks, int lastFinishesDatesCountByActionIdStoreLimit, bool isUnsold = false);

    /// <summary>
    /// Offers that the clock ended, though by what it shows now they can't be over, or can't have begun, count as if they had never come.
    /// </summary>
    void ForgetUnsoldOfWrongClock(long now, long firstStartTicks);

    /// <summary>Oldest first.</summary>
    List<IActionLifeTimeData> GetLastActionLifeTimes(string actionId);

    /// <summary>The actions that were running, in the order in which they were saved. Changing the records changes nothing here.</summary>
    List<LiveOpsActionLaunchData> GetLaunchedActionsSaveData();

    List<string> GetLaunchedOnceActionsIds();

    List<string> GetFinishedOnceActionsIds();

    void AddActionToLaunchedOnce(string actionId);

    void AddActionToFinishedOnce(string actionId);

    /// <summary>Whether the onboarding calendar launched this very run of the action.</summary>
    bool IsOnboardingAction(string actionId, string guid);

    /// <summary>Only the first run of an action counts.</summary>
    void AddActionToOnboardingLaunchedOnce(string actionId, string guid);

    IWeeklyContestSave? GetWeeklyContestSave();

    void ResetLaunchedActionsSaveData(IEnumerable<LiveOpsActionLaunchData> actionsData);

    /// <summary>Those that may go on if only a wrong clock has ended them.</summary>
    List<LiveOpsActionLaunchData> GetParkedActionsSaveData();

    void ResetParkedActionsSaveData(IEnumerable<LiveOpsActionLaunchData> actionsData);

    void ResetPaymentSegmentationCalendarState();
}

/// <summary>One run of an action, in UTC ticks.</summary>
public interface IActionLifeTimeData
{
    long StartTicks { get; set; }

    long FinishTicks { get; set; }
}

public interface IFinishedOnboardingActionData
{
    string ActionId { get; }

    /// <summary>In UTC.</summary>
    long FinishDateTicks { get; }

    string[] GetGroups();
}
