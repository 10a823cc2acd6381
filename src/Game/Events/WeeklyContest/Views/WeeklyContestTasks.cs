/*
 * Draws the contest's tasks as rows and gives testers buttons to push them on. The two containers
 * pass the model's challenges and events to their factories. ContestTaskView holds what the rows
 * share: SetData binds a task, takes icon and header from the config by the task's name, and
 * redraws through ShowState at each OnAddProgress. EventView widens ShowState with the state of
 * the event behind the task, and lets a tap lead to that event while it runs.
 */
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>How the tasks look, by their names.</summary>
public sealed class EventChallengesViewConfig : DataAsset
{
    [Authored] private List<EventChallengeViewData> _viewData = [];

    /// <summary>
    /// An unknown name is logged and gives null; the caller then leaves icon and header as they
    /// are, and the row still shows its progress.
    /// </summary>
    public EventChallengeViewData? GetViewData(string name)
    {
        var data = _viewData.Find(data => data.Name == name);
        if (data is null)
            Log.Exception(new KeyNotFoundException($"#EventChallengesViewConfig# Cannot find view data by name {name}!"));
        return data;
    }
}

public sealed class EventChallengeViewData
{
    [Authored] private string _name = "";
    [Authored] private Sprite? _sprite = null;
    [Authored] private string _headerTextKey = "";

    public string Name => _name;

    public Sprite? Sprite => _sprite;

    public string HeaderTextKey => _headerTextKey;
}

/// <summary>Lists the tasks of every contest.</summary>
public sealed class ChallengeContainer : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private ContentFactory _challenges = null!;

    /// <summary>
    /// The list is handed over once, when the container starts.
    /// </summary>
    protected override void OnStart() => _challenges.SetData(_weeklyContestModel.Challenges);
}

/// <summary>Lists those that follow other events.</summary>
public sealed class EventsContainer : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private ContentFactory _events = null!;

    protected override void OnStart() => _events.SetData(_weeklyContestModel.Events);
}

/// <summary>A task, how far it is, and what its next milestone pays.</summary>
public abstract class ContestTaskView<T> : FrameworkBehaviour<ILocalization>, IDataConsumer<T> where T : class, IContestTask
{
    [Authored] private EventChallengesViewConfig _config = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _headerText = null!;
    [Authored] private BaseProgressBar _progressBar = null!;
    [Authored] private Text _rewardText = null!;

    public T? Task { get; private set; }

    [Inject]
    protected ILocalization Localization { get; private set; } = null!;

    protected BaseProgressBar ProgressBar => _progressBar;

    public void SetData(T data)
    {
        // Rows are filled before they wake.
        base.OnWake();
        Task = data;
        // From here on the row redraws itself whenever the task reports progress; OnDestroy takes
        // the handler off again, else the task would go on calling a destroyed row.
        data.OnAddProgress += ShowState;
        if (_config.GetViewData(data.Name) is { } view)
        {
            _icon.Sprite = view.Sprite;
            _headerText.Value = Localization.GetText(view.HeaderTextKey);
        }
        ShowState();
    }

    /// <summary>
    /// A row that was destroyed before it got data has no Task, hence the null check.
    /// </summary>
    protected override void OnDestroy() => Task?.OnAddProgress -= ShowState;

    protected virtual void ShowState()
    {
        var milestone = Task!.GetMilestoneState();
        // A milestone without a target has nothing to measure against, so bar and reward text keep
        // what they showed before.
        if (milestone.TargetProgress == 0)
            return;
        _progressBar.Init(new ProgressBarData(milestone.TargetProgress, milestone.Progress));
        _rewardText.Value = $"x{milestone.Reward}";
    }
}

public sealed class ChallengeView : ContestTaskView<IChallenge>;

/// <summary>Says also whether the event that the task follows has begun, runs or is over. While it runs, a tap leads there.</summary>
public sealed class EventView : ContestTaskView<IEvent>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private IViewStack _viewStack = null!;

    /// <summary>Seen while the event runs.</summary>
    [Authored] private SceneObject _rewardView = null!;

    /// <summary>Before and after it.</summary>
    [Authored] private SceneObject _lockView = null!;

    /// <summary>There is nothing left to do.</summary>
    [Authored] private SceneObject _completeView = null!;
    [Authored] private Button _button = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private string _notStartedEventHintKey = "";
    [Authored] private string _finishedEventHintKey = "";
    [Authored] private string _completedEventHintKey = "";

    /// <summary>The run that the task follows now.</summary>
    private BaseLiveOpsAction? ActiveEvent =>
        Task is { IsMaxPossibleProgressCompleted: false, IsCounting: true } task ? _liveOpsActionsLauncher.GetLaunchedLiveOpsAction(task.Name) : null;

    protected override void OnStart() => _button.Clicked += GoToEvent;

    /// <summary>
    /// Sorts the row into one of three looks. A finished task shows the complete view, even if its
    /// event still runs, because ActiveEvent is null for it. A running event shows the reward, and
    /// anything else shows the lock.
    /// </summary>
    protected override void ShowState()
    {
        var task = Task!;
        if (_weeklyContestModel.GetEventActivity(task.Name) is not { } activity)
        {
            // Without the activity there is no start time to compare with, so the row is logged
            // and left undrawn.
            Log.Exception(new KeyNotFoundException($"#EventView# Cannot find event activity {task.Name}!"));
            return;
        }
        var isActive = ActiveEvent is not null;
        // Only matters without an active run. With the start still to come the row is ahead: it
        // gets the hint for events that haven't started, and "-" on the bar. Once the start has
        // passed, an unfinished task gets the hint for finished events and its number.
        var isAhead = !isActive && Device.UtcNow.Ticks < activity.StartTime;
        _rewardView.SetActive(isActive);
        _completeView.SetActive(task.IsMaxPossibleProgressCompleted);
        _lockView.SetActive(!isActive && !task.IsMaxPossibleProgressCompleted);
        // Has to run before the rest: it fills the bar with the next milestone, and for a row that
        // isn't active the lines below replace that with the whole range.
        base.ShowState();
        if (isActive)
        {
            // A running event needs no explanation, since the tap leads there.
            _bubbleHint.DisableHint();
            return;
        }
        // Completion is asked first, so a finished task says so whatever the clock says.
        _bubbleHint.HintText = Localization.GetText(
            task.IsMaxPossibleProgressCompleted ? _completedEventHintKey : isAhead ? _notStartedEventHintKey : _finishedEventHintKey);
        var progress = task.GetMilestoneState().Progress;
        // Measured against all the task can bring, not against the next milestone.
        ProgressBar.Init(new ProgressBarData(task.MaxPossibleProgress, progress));
        ProgressBar.SetText(isAhead ? "-" : $"{progress}");
    }

    private void GoToEvent()
    {
        // Asked anew at the tap, since the event may have ended after the row was last drawn; then
        // the tap does nothing.
        if (ActiveEvent is not { } action)
            return;
        _storyPointEvents.AddStoryPointEvent(new ShowLiveOpsActionsWindowsStoryPointEvent(action, new OfferWindowAnalyticsData("weekly_contest", "task")), false);
        // The event's window is queued first, then the current view is hidden, and only then is
        // the queue run.
        _viewStack.CurrentGuiItem.CurrentValue?.Hide();
        _storyPointEvents.RunStoryPointEventsForcefully(needWightViewStackRelease: true);
    }
}

/// <summary>Testers' button in the row of a task.</summary>
public sealed class ChallengeAddProgressCheatButton : CheatComponent<IWeeklyContestModel>
{
    [Authored] private int _progressToAdd = 1;
    [Authored] private Button _button = null!;

    /// <summary>
    /// The row is looked up at the tap, not at the start, so the task may be bound later. Without a
    /// ChallengeView above it or without a task nothing happens.
    /// </summary>
    protected override void OnStart() => _button.Clicked += () => SceneObject.GetComponentInParents<ChallengeView>()?.Task?.AddProgress(_progressToAdd);
}

public sealed class EventAddProgressCheatButton : CheatComponent<IWeeklyContestModel>
{
    [Authored] private int _progressToAdd = 1;
    [Authored] private Button _button = null!;

    /// <summary>
    /// Looks for an EventView only, so it has no effect in the row of a challenge.
    /// </summary>
    protected override void OnStart() => _button.Clicked += () => SceneObject.GetComponentInParents<EventView>()?.Task?.AddProgress(_progressToAdd);
}

public sealed class WeeklyContestAddTokensCheatButton : CheatComponent<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModelCheats _model = null!;

    [Authored] private int _tokensToAdd = 5;
    [Authored] private Button _button = null!;

    /// <summary>
    /// Goes through the model's cheat interface and needs no row around it.
    /// </summary>
    protected override void OnStart() => _button.Clicked += () => _model.AddTokens(_tokensToAdd);
}
