using Engine.UI;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Testers' button on a task, which sets how far it is.</summary>
public abstract class TaskProgressButton : CheatComponent<IDailyQuestsModel>
{
    [Inject] private IDailyQuestsModel _model = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    [Authored] private Button _button = null!;
    [Authored] private DailyQuestTask _task = null!;

    protected abstract int GetProgress(ITask task, int stepIndex);

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += Click;
    }

    private void Click()
    {
        if (_model.GetTasks().FirstOrDefault(task => task.Name == _task.TaskName) is not { } task)
            return;
        _saveStateProvider.DailyQuestsSave.SetTaskProgress(task.Name, GetProgress(task, _task.StepIndex));
        _task.ShowState();
    }
}

public sealed class AddTaskProgressButton : TaskProgressButton
{
    [Authored] private int _progressToAdd = 1;

    protected override int GetProgress(ITask task, int stepIndex) => task.Progress + _progressToAdd;
}

public sealed class CompleteTaskStepButton : TaskProgressButton
{
    protected override int GetProgress(ITask task, int stepIndex) => task.Steps[stepIndex];
}

/// <summary>Testers' button that shows the last chest's opening and pays nothing.</summary>
public sealed class DailyQuestCheatFinalReward : CheatComponent<IDailyQuestsModel>
{
    [Inject] private IDailyQuestsModel _model = null!;

    [Authored] private Button _button = null!;
    [Authored] private DailyQuestStepChest _finalRewardChest = null!;
    [Authored] private DailyQuestRewardView _rewardView = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => _rewardView.ShowAsync(null, _finalRewardChest, _model.GetFinalRewards(), DestroyToken).Forget();
    }
}
