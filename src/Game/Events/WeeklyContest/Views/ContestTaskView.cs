using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>
/// A task, how far it is, and what its next milestone pays. If it needs an event, a tap leads there while that runs, and else tells why there is nothing to do.
/// </summary>
public abstract class ContestTaskView<T> : FrameworkBehaviour<ILocalization>, IDataConsumer<T> where T : class, IContestTask
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private EventChallengesViewConfig _config = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _headerText = null!;
    [Authored] private BaseProgressBar _progressBar = null!;
    [Authored] private Text _rewardText = null!;

    /// <summary>Seen while something can be done for it.</summary>
    [Authored] private SceneObject _rewardView = null!;

    /// <summary>Before and after the event that the task needs.</summary>
    [Authored] private SceneObject _lockView = null!;

    /// <summary>In place of the bar, as long as there is nothing to fill it.</summary>
    [Authored] private Text _notStartedText = null!;
    [Authored] private string _notStartedEventHintKey = "";
    [Authored] private Button _button = null!;
    [Authored] private BubbleHint _bubbleHint = null!;

    /// <summary>A format with one place, for the time until then.</summary>
    [Authored] private string _timeToStartHintKey = "";
    [Authored] private string _finishedEventHintKey = "";

    public T? Task { get; private set; }

    [Inject]
    protected ILocalization Localization { get; private set; } = null!;

    protected SceneObject LockView => _lockView;

    /// <summary>The type of the event in which alone it counts; none for what counts all week.</summary>
    protected abstract string? EventType { get; }

    /// <summary>The run of it that counts now. One whose time is up only waits to pay.</summary>
    protected virtual BaseLiveOpsAction? ActiveEvent => _liveOpsActionsLauncher.LaunchedActions.FirstOrDefault(action => action.ActionType == EventType && !action.IsTimerFinished);

    protected ActionActivity? Activity => EventType is { } type ? _weeklyContestModel.GetEventActivity(type) : null;

    public void SetData(T data)
    {
        // Rows are filled before they wake.
        base.OnWake();
        Task = data;
        data.OnAddProgress += ShowState;
        if (_config.GetViewData(data.Name) is { } view)
        {
            _icon.Sprite = view.Sprite;
            _headerText.Value = GetHeader(view.HeaderTextKey);
        }
        ShowState();
    }

    protected virtual string GetHeader(string key) => Localization.GetText(key);

    protected override void OnStart()
    {
        _button.Enabled = EventType is not null;
        _button.Clicked += GoToEvent;
        // Another day may begin while the window is open, and each minute brings it nearer.
        this.Watch(static view => (view.ActiveEvent, Device.UtcNow.Minute)).Skip(1).Subscribe(_ => ShowState()).AddTo(this);
    }

    protected override void OnDestroy() => Task?.OnAddProgress -= ShowState;

    protected virtual void ShowState()
    {
        var milestone = Task!.GetMilestoneState();
        if (milestone.TargetProgress == 0)
            return;
        _progressBar.Init(new ProgressBarData(milestone.TargetProgress, milestone.Progress));
        _rewardText.Value = $"x{milestone.Reward}";
    }

    /// <param name="length">Of the bar that shows how far the task was brought while it could be.</param>
    /// <param name="reason">Why it is locked, if not for the event's days.</param>
    protected void ShowLock(int length, string? reason = null)
    {
        var isLocked = EventType is not null && ActiveEvent is null;
        _rewardView.SetActive(!isLocked);
        _lockView.SetActive(isLocked);
        var progress = Task!.GetMilestoneState().Progress;
        var timeToStart = new TimeSpan((Activity?.StartTime ?? 0) - Device.UtcNow.Ticks);
        // An event may come twice in these days. How far the first run led is to be seen until the second.
        var isUntouched = isLocked && timeToStart > TimeSpan.Zero && progress == 0;
        _notStartedText.SceneObject.SetActive(isUntouched);
        _progressBar.SceneObject.SetActive(!isUntouched);
        if (!isLocked)
        {
            _bubbleHint.DisableHint();
            return;
        }
        _notStartedText.Value = Localization.GetText(_notStartedEventHintKey);
        _progressBar.Init(new ProgressBarData(length, progress));
        _progressBar.SetText($"{progress}");
        _bubbleHint.EnableHint();
        _bubbleHint.HintText = reason
            ?? (timeToStart > TimeSpan.Zero ? Localization.Format(_timeToStartHintKey, Localization.FormatTimeLeft(timeToStart)) : Localization.GetText(_finishedEventHintKey));
    }

    private void GoToEvent()
    {
        if (ActiveEvent is not { } action)
            return;
        _storyPointEvents.AddStoryPointEvent(new ShowLiveOpsActionsWindowsStoryPointEvent(action, new OfferWindowAnalyticsData("weekly_contest", "task")), false);
        _viewStack.CurrentGuiItem.CurrentValue?.Hide();
        _storyPointEvents.RunStoryPointEventsForcefully(needWightViewStackRelease: true);
    }
}

/// <summary>A task of every contest. One of them waits for the event in which it counts.</summary>
public sealed class ChallengeView : ContestTaskView<IChallenge>
{
    protected override string? EventType => Task?.EventType;

    protected override void ShowState()
    {
        base.ShowState();
        ShowLock(Task!.GetMilestoneState().TargetProgress);
    }
}
