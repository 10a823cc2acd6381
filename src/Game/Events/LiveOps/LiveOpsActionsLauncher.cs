/*
 * Keeps the list of running actions and decides when a calendar entry may join it. Initialize
 * resumes the saved actions, then turns the remaining entries into waiting ones, runs a first pass
 * and only then listens for cohort, life, level and timer changes. Each such occasion leads to
 * LaunchPossibleToBeLaunchedNowActions, which gathers candidates by their rules and starts them by
 * priority through LaunchAction. An action leaves through FinishAction, which writes its history
 * to the save and asks for another pass. Passes never nest: a request made during one only sets a
 * flag for a further round.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// Starts events and offers of the calendar when their rules allow it, and goes on with those that ran when the game was left. One that fails
/// stops neither the others nor the story.
/// </summary>
public sealed partial class LiveOpsActionsLauncher(
    LiveOpsConfig liveOpsConfig,
    LiveOpsResourcesProvider liveOpsResourcesProvider,
    LiveOpsActionsFactory liveOpsActionsFactory,
    ISaveStateProvider saveStateProvider,
    ILevelsChart levelsChart,
    ITokens tokens,
    SignalBus signalBus,
    IQuests quests,
    IFeatureToggle featureToggle,
    IOnboardingCalendar onboardingCalendar) : ILiveOpsActionLauncher, IInitializable, IDisposable
{
    /// <summary>
    /// ReadCalendar fills it. TryLaunch takes out entries that are not restartable, while
    /// restartable ones stay and are judged again in later passes.
    /// </summary>
    private readonly List<WaitingAction> _waitingActions = [];
    /// <summary>
    /// FinishAction removes from this list, so loops that may end an action walk over a copy made
    /// with ToList.
    /// </summary>
    private readonly List<BaseLiveOpsAction> _launchedActions = [];
    private readonly List<LiveOpsActionLaunchData> _unknownActions = [];

    /// <summary>Over as soon as they began. They wait for the next occasion, or they would begin for ever.</summary>
    private readonly HashSet<string> _finishedAtLaunch = [];
    private readonly List<IDisposable> _subscriptions = [];
    /// <summary>
    /// The very instance that was subscribed to. Save asks the provider anew at each access, so
    /// Dispose must not rely on getting the same object from it.
    /// </summary>
    private ILiveOpsActionsSave? _heardSave;
    /// <summary>
    /// Launches and finishes inside a pass call back into the launcher. While this is set, such a
    /// call only leaves a wish.
    /// </summary>
    private bool _isPassRunning;
    private bool _isPassWanted;
    /// <summary>
    /// Stays true until candidates are gathered, so a level wish is not lost when a timer wish
    /// follows it.
    /// </summary>
    private bool _isPassWantedAfterLevel;

    /// <summary>
    /// Also raised for actions resumed from the save, which is before OnInitialized. An action that
    /// is over at launch is not told here.
    /// </summary>
    public event Action<BaseLiveOpsAction>? OnActionLaunched;

    /// <summary>
    /// Raised when the action has left LaunchedActions but before its finish is written to the
    /// save.
    /// </summary>
    public event Action<BaseLiveOpsAction>? OnActionFinished;

    public event Action? OnInitialized;

    /// <summary>It is about to look what may begin. Who knows better now which players are for whom says so first.</summary>
    public event Action? OnLaunchActionsCheckStarted;

    /// <summary>In the order of their launch.</summary>
    public IReadOnlyList<BaseLiveOpsAction> LaunchedActions => _launchedActions;

    /// <summary>
    /// Ran when the game was saved, but can't go on in this version or are switched off in the calendar. Once they can, they go on, or end and pay what they owe.
    /// </summary>
    public IReadOnlyList<LiveOpsActionLaunchData> UnknownActions => _unknownActions;

    /// <summary>
    /// True once the save and the calendar are read. Before that no pass runs, and
    /// LiveOpsActionsSaver leaves the saved actions alone, as a half-filled list would overwrite
    /// them.
    /// </summary>
    public bool IsInitialized { get; private set; }

    public string ActionToReminderId { get; set; } = "";

    public bool IsLaunchDisabledDueToQuestCheat { get; set; }

    /// <summary>
    /// Like the quest cheat flag, it stops whole passes, including parked actions that are due.
    /// Resuming from the save and direct calls of LaunchAction go on.
    /// </summary>
    public bool IsLaunchDisabledByCheatButton { get; set; }

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    /// <summary>
    /// The order counts. The calendar is read after the saved actions are resumed, because
    /// LaunchAction adds to the launched-once ids by which ReadCalendar drops one-time entries.
    /// </summary>
    public void Initialize()
    {
        // What they pay now and that it is paid are written together, or a start that is cut off would let them pay again.
        saveStateProvider.IsHeld = true;
        // Whatever is wrong with the events, the quests begin behind this.
        Guarded.Run(() => ParkedActions.SetFutureAside(Save, Device.UtcNow.Ticks));
        Guarded.Run(LaunchActionsFromSave);
        Guarded.Run(() => Save.ForgetUnsoldOfWrongClock(Device.UtcNow.Ticks, saveStateProvider.GameProgressSave.FirstStartDateTicks));
        Guarded.Run(ReadCalendar);
        // The next run of one that ended meanwhile may have begun.
        _finishedAtLaunch.Clear();
        IsInitialized = true;
        saveStateProvider.IsHeld = false;
        // The start of the game counts like a finished level, so variants triggered only by a
        // level get their chance too.
        Guarded.Run(() => LaunchPossibleToBeLaunchedNowActions(isAfterLevel: true));
        Guarded.Run(WaitForOccasions);
        // FinishAction fires no save signal before IsInitialized, so this one also speaks for
        // actions that ended while being resumed.
        signalBus.Fire(new SaveSignal(SaveTrigger.FinishedEvent));
        Guarded.Tell(OnInitialized);
    }

    public void Dispose()
    {
        foreach (var action in _launchedActions)
        {
            // Unsubscribed first, so that nothing done below can lead into FinishAction, which
            // would change the list during this loop.
            action.OnActionFinish -= FinishAction;
            // Or its end would still pay, into the purse of a game that is gone.
            action.Timer.Dispose();
            Guarded.Run(() => (action as IDisposable)?.Dispose());
        }
        _heardSave?.OnCohortChanged -= OnCohortChanged;
        _subscriptions.ForEach(subscription => subscription.Dispose());
    }

    /// <summary>Asks no rules. Answers none where this version can't make such an action.</summary>
    public BaseLiveOpsAction? LaunchAction(LiveOpsActionLaunchData launchData)
    {
        if (liveOpsActionsFactory.Create(launchData) is not { } action)
            return null;
        // Must come before Start, or an action that ends inside Start would never reach
        // FinishAction.
        action.OnActionFinish += FinishAction;
        action.Start();
        // Not reached when Start throws, so a failed start leaves no launched-once id and a
        // one-time action can wait again at the next game start.
        Save.AddActionToLaunchedOnce(action.ActionId);
        // A resumed action may have run out while the game was closed. Its end is handled at once
        // here.
        if (action.IsFinishTimePassed)
            action.OnTimerFinished();
        // It is neither listed nor announced, yet returned, so that LaunchActionsFromSave doesn't
        // take it for unknown. Its id keeps the pass that its finish asked for from choosing it
        // again.
        if (action.IsFinished)
        {
            _finishedAtLaunch.Add(action.ActionId);
            return action;
        }
        _launchedActions.Add(action);
        Guarded.Tell(OnActionLaunched, action);
        Log.Info($"#LiveOpsActions#Action {action.ActionId} launched");
        return action;
    }

    private void ReadCalendar()
    {
        var launchedOnce = Save.GetLaunchedOnceActionsIds();
        // Inactive entries go before duplicates do, so a switched-off entry can't hide an active
        // one with the same id. Of several active ones the first counts.
        foreach (var actionData in liveOpsConfig.LiveOpsActionsData.Where(action => action.IsActive).DistinctBy(action => action.ActionId))
        {
            // The constructor of WaitingAction builds the launch rules. If that throws, only this
            // entry is lost.
            if (actionData.IsRestartable || !launchedOnce.Contains(actionData.ActionId))
                Guarded.Run(() => _waitingActions.Add(new WaitingAction(actionData)));
        }
    }

    private void LaunchActionsFromSave()
    {
        var disabled = liveOpsConfig.LiveOpsActionsData.Where(action => !action.IsActive).Select(action => action.ActionId).ToHashSet();
        // What was switched off comes last: another of its kind may have begun meanwhile, and needs what they share.
        foreach (var launchData in Save.GetLaunchedActionsSaveData().OrderByDescending(launchData => launchData.ActionData.IsActive))
        {
            var data = launchData.ActionData;
            // An action saved as active may go on regardless of others. One saved as inactive must
            // find no running action of its type: if one runs, it stays among the unknown, even
            // when the calendar has switched it on again.
            var isFree = data.IsActive || !_launchedActions.Exists(running => running.ActionType == data.ActionType);
            // The new flag is kept in launchData and thus returns to the save with UnknownActions,
            // where the next start sorts by it. An id missing from the calendar doesn't count as
            // switched off.
            launchData.ActionData = data with { IsActive = isFree && !disabled.Contains(data.ActionId) };
            BaseLiveOpsAction? action = null;
            if (launchData.ActionData.IsActive)
                Guarded.Run(() => action = LaunchAction(launchData));
            // Null has three causes, all treated alike: switched off, no such action in the
            // factory, or an exception during the launch.
            if (action is null)
                _unknownActions.Add(launchData);
        }
        // With no reminder due, MaxBy gives null and the id becomes empty.
        ActionToReminderId = _launchedActions
            .Where(action => action.IsReminderDue)
            .MaxBy(action => action.ColdStartPriority)?.ActionId ?? "";
    }

    private void WaitForOccasions()
    {
        _heardSave = Save;
        _heardSave.OnCohortChanged += OnCohortChanged;
        if (tokens.GetTokenById((int)TokenId.Life) is { } lives)
            _subscriptions.Add(lives.Amount.Skip(1).Subscribe(_ => LookForActions(isAfterLevel: false)));
        // A reactive property hands out its current value on subscribing. Skip(1) drops it, since
        // the first pass has already looked at that state.
        _subscriptions.Add(levelsChart.MainGameStage.Skip(1).Subscribe(_ => LookForActions(isAfterLevel: true)));
        _subscriptions.Add(GameTimer.Every(liveOpsResourcesProvider.LaunchActionsCheckPeriodInSeconds, OnPeriod, GameTime.Unscaled));
    }

    private void OnCohortChanged(string cohort) => LookForActions(isAfterLevel: false);

    private void OnPeriod()
    {
        // Somebody may have turned the clock.
        foreach (var action in _launchedActions.ToList())
            Guarded.Run(() =>
            {
                action.FollowClock();
                // Ends an action whose time is up though its timer hasn't said so. The check of
                // IsTimerFinished prevents a second end.
                if (action is { IsFinishTimePassed: true, IsTimerFinished: false })
                    action.OnTimerFinished();
            });
        LookForActions(isAfterLevel: false);
    }

    /// <summary>
    /// The ids are kept while a pass runs. Cleared then, an action that ends at launch would be a
    /// candidate in every round and the loop might not stop.
    /// </summary>
    private void LookForActions(bool isAfterLevel)
    {
        if (!_isPassRunning)
            _finishedAtLaunch.Clear();
        LaunchPossibleToBeLaunchedNowActions(isAfterLevel);
    }

    /// <summary>What is wished for while this runs comes behind it.</summary>
    private void LaunchPossibleToBeLaunchedNowActions(bool isAfterLevel)
    {
        // A request refused here is not remembered, not even one after a level. The next occasion
        // has to ask again.
        if (!IsInitialized || IsLaunchDisabledByCheatButton || IsLaunchDisabledDueToQuestCheat)
            return;
        _isPassWanted = true;
        _isPassWantedAfterLevel |= isAfterLevel;
        if (_isPassRunning)
            return;
        _isPassRunning = true;
        try
        {
            // For example, A ends at launch and FinishAction sets the wish. A second round
            // follows, in which A is left out through _finishedAtLaunch and others may use what it
            // freed.
            while (_isPassWanted)
            {
                Guarded.Run(() => OnLaunchActionsCheckStarted?.Invoke());
                // Ended before the candidates are gathered, so that their places and groups are
                // already free for them.
                foreach (var action in _launchedActions.Where(action => action is { IsLongOver: true, CanFinishUnseen: true }).ToList())
                    Guarded.Run(action.FinishUnseen);
                // Parked actions go on without being asked for rules, and ahead of new candidates.
                foreach (var parked in ParkedActions.TakeDue(Save, Device.UtcNow.Ticks, _launchedActions.Select(action => action.ActionId)))
                    Guarded.Run(() => LaunchAction(parked));
                var candidates = GetPossibleActions(_isPassWantedAfterLevel);
                // Cleared between gathering and launching. Earlier wishes are met by this list,
                // while those that arise from the launches below bring another round.
                _isPassWanted = _isPassWantedAfterLevel = false;
                foreach (var candidate in candidates)
                    Guarded.Run(() => TryLaunch(candidate));
            }
        }
        finally
        {
            // Guarded covers single steps only. Were the flag left set after an exception
            // elsewhere, every later pass would return at once.
            _isPassRunning = false;
        }
    }

    /// <summary>
    /// Gives at most one candidate for each waiting action, all judged against the same running
    /// actions. TryLaunch must therefore check again.
    /// </summary>
    private List<Candidate> GetPossibleActions(bool isAfterLevel)
    {
        var candidates = new List<Candidate>();
        foreach (var waiting in _waitingActions.Where(waiting => !_finishedAtLaunch.Contains(waiting.ActionData.ActionId)))
            Guarded.Run(() =>
            {
                if (TryGetFirstLaunchableVariant(waiting, isAfterLevel, _launchedActions, out var candidate))
                    candidates.Add(candidate);
            });
        // The sort is stable, so candidates of equal priority keep the order of the calendar.
        return [.. candidates.OrderByDescending(candidate => candidate.LaunchData.ActionData.ShowPriority)];
    }

    /// <summary>
    /// The first variant that passes wins and later ones aren't asked, so their order in the config
    /// is a preference.
    /// </summary>
    private bool TryGetFirstLaunchableVariant(
        WaitingAction waiting, bool isAfterLevel, IEnumerable<BaseLiveOpsAction> runningActions, [NotNullWhen(true)] out Candidate? candidate)
    {
        var parameters = GetLaunchCheckParameters(waiting.ActionData, runningActions);
        foreach (var variant in waiting.Variants.Where(variant => isAfterLevel || !variant.IsTriggeredOnlyByLevel))
        {
            var actionData = variant.GetActionDataForVariant(waiting.ActionData);
            if (!variant.IsLaunchPossible(parameters with { ActionData = actionData }, out var wasStartedInPast, out var startDate))
                continue;
            candidate = new Candidate(waiting, variant, new LiveOpsActionLaunchData
            {
                ActionData = actionData,
                WasStartedInPast = wasStartedInPast,
                StartDateTicks = startDate.Ticks,
                IsOnboardingStart = variant.IsOnboardingCalendarLaunchRule,
            });
            return true;
        }
        candidate = null;
        return false;
    }

    private void TryLaunch(Candidate candidate)
    {
        var (waiting, variant, launchData) = candidate;
        var actionData = launchData.ActionData;
        // One chance a start, also for an action that fails.
        if (!actionData.IsRestartable)
            _waitingActions.Remove(waiting);
        // Those before it may have taken its place, or be of a group that it doesn't go with.
        if (!HasHudLocationPlaceForNewAction(actionData.HudLocation, _launchedActions)
            || !variant.IsLaunchPossible(GetLaunchCheckParameters(actionData, _launchedActions), out _, out _))
        {
            // Sent for both refusals, a full place and a rule that no longer holds. A one-time
            // action has left the waiting list by now and isn't tried again before the next start.
            signalBus.Fire(new OnTechActionSchedulerErrorSignal(
                actionData.ActionType, actionData.ActionId, "MaxActionsCountReached",
                "Unable to launch action because simultaneously active actions count reached"));
            return;
        }
        if (LaunchAction(launchData) is { } action && variant.IsOnboardingCalendarLaunchRule)
            Save.AddActionToOnboardingLaunchedOnce(actionData.ActionId, action.Guid);
    }

    /// <summary>
    /// With a limit of 2 and two actions running there, 2 &lt; 2 is false and the new one gets no
    /// place.
    /// </summary>
    private bool HasHudLocationPlaceForNewAction(ActionHudLocation location, IEnumerable<BaseLiveOpsAction> runningActions) =>
        runningActions.Count(action => action.HudLocation == location) < liveOpsResourcesProvider.GetPanelLimit(location);

    private LaunchCheckParameters GetLaunchCheckParameters(LiveOpsActionData actionData, IEnumerable<BaseLiveOpsAction> runningActions)
    {
        var now = Device.UtcNow;
        // A run from the future was played before the clock was set back.
        var lastRun = Save.GetLastActionLifeTimes(actionData.ActionId).OrderBy(run => run.StartTicks).LastOrDefault(run => run.StartTicks <= now.Ticks);
        // With stage 1 the rules see level 0. Without an earlier run both dates are tick 0. A run
        // with start 100 and finish 300 counts at time 200 as finished at 100, while a finish at
        // 150 stays 150.
        return new LaunchCheckParameters
        {
            RunningGroup = runningActions.SelectMany(action => action.Groups).ToHashSet(),
            Cohort = Save.UserCohort,
            Level = levelsChart.MainGameStage.CurrentValue - 1,
            Life = tokens.GetTokenById((int)TokenId.Life)?.Amount.CurrentValue ?? 0,
            LaunchedBeforeActions = Save.GetLaunchedOnceActionsIds(),
            FinishedBeforeActions = Save.GetFinishedOnceActionsIds(),
            IsNoAvailableQuests = quests.AllAvailableQuestsIncludingHidden.Count == 0 && !quests.CanStoryGoOn,
            IsOnboardingCalendarActive = onboardingCalendar.IsActive,
            StarterPackVariant = featureToggle.GetStarterPackVariant(),
            HasVerifiedPurchases = saveStateProvider.InAppSave is var purchases
                && (purchases.VerifiedPaymentsInDollars > 0 || purchases.GetPurchasesLog().Count > 0),
            OnboardingCalendarFinishDateTicks = Save.OnboardingCalendarFinishDateTicks,
            CurrentTimeUtc = now,
            LastFinishedActionStartDate = new DateTime(lastRun?.StartTicks ?? 0, DateTimeKind.Utc),
            // One that a clock ahead has ended was over at any time since.
            LastFinishedActionFinishDate = new DateTime((lastRun?.FinishTicks > now.Ticks ? lastRun.StartTicks : lastRun?.FinishTicks) ?? 0, DateTimeKind.Utc),
            ActionData = actionData,
            FinishedOnboardingActionsData = Save.GetFinishedOnboardingActionsData(),
        };
    }

    /// <summary>
    /// Removal comes first, so listeners and the next pass find the place free. The history is
    /// written before that pass, because GetLaunchCheckParameters reads it for the rules.
    /// </summary>
    private void FinishAction(BaseLiveOpsAction action)
    {
        action.OnActionFinish -= FinishAction;
        _launchedActions.Remove(action);
        Log.Info($"#LiveOpsActions#Action {action.ActionId} finished");
        Guarded.Tell(OnActionFinished, action);
        TellOfFinishedContest(action.ActionType);

        var now = Device.UtcNow.Ticks;
        if (Save.IsOnboardingAction(action.ActionId, action.Guid))
            Save.AddOnboardingActionFinishData(action.ActionId, action.Groups, now);
        if (action is { CanGoOn: true, IsTimerFinished: true })
            Guarded.Run(() => ParkedActions.Park(Save, action));
        Save.AddActionToFinishedOnce(action.ActionId);
        Save.AddLastFinishedActionLifeTime(
            action.ActionId, action.TimerStartDateTicks, now, liveOpsResourcesProvider.LastFinishesDatesCountByActionIdStoreLimit, action.IsUnsold);
        // Does nothing before IsInitialized, and during a running pass only asks for another
        // round.
        LaunchPossibleToBeLaunchedNowActions(isAfterLevel: false);
        if (IsInitialized)
            signalBus.Fire(new SaveSignal(SaveTrigger.FinishedEvent));
    }

    private sealed class WaitingAction(LiveOpsActionData actionData)
    {
        public LiveOpsActionData ActionData { get; } = actionData;

        /// <summary>
        /// Built once and used again in each pass, in the order of the config.
        /// </summary>
        public IReadOnlyList<LiveOpsActionLaunchRules> Variants { get; } =
            [.. actionData.RequirementsVariants.Select(variant => LiveOpsActionLaunchRulesFactory.Create(variant.LaunchRules))];
    }

    /// <summary>
    /// Holds a verdict that launches of earlier candidates can overturn. It keeps the variant so
    /// that TryLaunch can put the question to the same rules.
    /// </summary>
    private sealed record Candidate(WaitingAction Waiting, LiveOpsActionLaunchRules Variant, LiveOpsActionLaunchData LaunchData);
}
