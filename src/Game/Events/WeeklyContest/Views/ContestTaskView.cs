using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>A task, how far it is, and what its next milestone pays.</summary>
public abstract class ContestTaskView<T> : FrameworkBehaviour<ILocalization>, IDataConsumer<T> where T : class, IContestTask
{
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

    public T? Task { get; private set; }

    [Inject]
    protected ILocalization Localization { get; private set; } = null!;

    protected SceneObject LockView => _lockView;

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
    protected void ShowLock(bool isLocked, bool isAhead, int length)
    {
        _rewardView.SetActive(!isLocked);
        _lockView.SetActive(isLocked);
        var progress = Task!.GetMilestoneState().Progress;
        // An event may come twice in these days. How far the first run led is to be seen until the second.
        var isUntouched = isLocked && isAhead && progress == 0;
        _notStartedText.SceneObject.SetActive(isUntouched);
        _progressBar.SceneObject.SetActive(!isUntouched);
        if (!isLocked)
            return;
        _notStartedText.Value = Localization.GetText(_notStartedEventHintKey);
        _progressBar.Init(new ProgressBarData(length, progress));
        _progressBar.SetText($"{progress}");
    }
}

/// <summary>Locked while it waits for the event in which it counts.</summary>
public sealed class ChallengeView : ContestTaskView<IChallenge>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionsLauncher = null!;

    private bool IsLocked => Task?.EventType is { } type && _liveOpsActionsLauncher.GetLaunchedLiveOpsAction(type) is null or { IsTimerFinished: true };

    // Another day may begin while the window is open.
    protected override void OnStart() => this.Watch(static view => view.IsLocked).Skip(1).Subscribe(_ => ShowState()).AddTo(this);

    protected override void ShowState()
    {
        base.ShowState();
        var isAhead = IsLocked && _weeklyContestModel.GetEventActivity(Task!.EventType!) is { } activity && Device.UtcNow.Ticks < activity.StartTime;
        ShowLock(IsLocked, isAhead, Task!.GetMilestoneState().TargetProgress);
    }
}
