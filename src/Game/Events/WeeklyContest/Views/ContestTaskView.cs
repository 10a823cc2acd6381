using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.WeaklyContest;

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
}

public sealed class ChallengeView : ContestTaskView<IChallenge>;
