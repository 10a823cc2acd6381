using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>
/// The window of the day's tasks. A tap on what is reached sends its stone into the chest of its step; the last stone opens the chest, and the last chest another one.
/// </summary>
public sealed class DailyQuestMain : FrameworkBehaviour<IDailyQuestsModel>, IDataConsumer
{
    private const string OverLocalKey = "ui_button_battlepass_ended";

    [Inject] private IDailyQuestsModel _model = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ITokens _tokens = null!;

    [Authored] private List<DailyQuestStepChest> _stepChests = [];
    [Authored] private DailyQuestStepChest _finalChest = null!;
    [Authored] private DailyQuestStepView _stepView = null!;
    [Authored] private DailyQuestRewardView _rewardView = null!;
    [Authored] private SceneObject _stoneTemplate = null!;
    [Authored] private SceneObject _stones = null!;
    [Authored] private ITweenSequenceData _stoneFlight = null!;
    [Authored] private TimerCounter _timer = null!;

    // Read once: the last step ends the event, and with it all that the model knows.
    private IReadOnlyList<IReadOnlyList<TokenAmountById>> _stepsRewards = [];
    private IReadOnlyList<TokenAmountById> _finalRewards = [];
    private IReadOnlyList<ITask> _tasks = [];

    /// <summary>What lies in chests that are about to open. Whoever leaves before that has it all the same.</summary>
    private readonly List<ITransaction> _uncounted = [];
    private IReadOnlyList<ITransaction> _lastGoods = [];

    public event Action<int>? OnChangeStep;

    public event Action<string>? OnTaskCollect;

    public int StepIndex => _stepView.CurrentStepIndex;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<BaseLiveOpsAction>() is not { } action)
            return;
        _timer.Init(action.Timer);
        _timer.StartTimer();
    }

    protected override void OnStart()
    {
        (_stepsRewards, _finalRewards, _tasks) = (_model.GetStepsRewards(), _model.GetFinalRewards(), _model.GetTasks());
        for (var step = 0; step < _stepChests.Count; step++)
        {
            _stepChests[step].SceneObject.SetActive(step < _stepsRewards.Count);
            if (step < _stepsRewards.Count)
                _stepChests[step].Initialize(_stepsRewards[step], step, _tasks.Count, _tasks.Count(task => task.IsStepCollected(step)), _model.IsStepCollected(step));
        }
        _finalChest.Initialize(_finalRewards, 0, 0, 0, _model.IsAllStepsCollected());
        CallForLastChests();
        _rewardView.SceneObject.SetActive(false);
        _stepView.OnTaskClick += Collect;
        _stepView.OnChangeStep += step => OnChangeStep?.Invoke(step);
        _stepView.Initialize(_tasks, _stepsRewards.Count, _model.GetCurrentStepIndex());
    }

    protected override void OnDestroy() => _tokens?.Count(_uncounted);

    private void Collect(DailyQuestTask view)
    {
        if (!_tasks.First(task => task.Name == view.TaskName).IsStepReadyToCollect(view.StepIndex))
            return;
        _model.CollectTaskStep(view.TaskName, view.StepIndex);
        CallForLastChests();
        // The chest that the last stone fills is this one's to open, though others may still be on their way.
        var isChestFull = _model.IsStepCollected(view.StepIndex);
        var goods = isChestFull ? Uncount(_stepsRewards[view.StepIndex]) : [];
        if (isChestFull && _model.IsAllStepsCollected())
            _lastGoods = Uncount(_finalRewards);
        ShowCollected(view, isChestFull, goods).Quietly().Forget();
        OnTaskCollect?.Invoke(view.TaskName);
    }

    /// <summary>When time is up the clock does so only while there is one to fill.</summary>
    private void CallForLastChests()
    {
        if (!_model.HasCompletedStep)
            _timer.CompletedLocalKey = OverLocalKey;
    }

    private IReadOnlyList<ITransaction> Uncount(IReadOnlyList<TokenAmountById> rewards)
    {
        var goods = _tokens.Uncount(rewards.Select(reward => new Transaction(reward.TokenId, reward.Amount)));
        _uncounted.AddRange(goods);
        return goods;
    }

    private async ValueTask ShowCollected(DailyQuestTask view, bool isChestFull, IReadOnlyList<ITransaction> goods)
    {
        var (step, from) = (view.StepIndex, view.TokenIconPosition);
        view.ShowCollected();
        var stone = _instantiator.Create(_stoneTemplate, _stones);
        stone.GetComponent<Image>()!.Sprite = _model.GetStepTokenSprite(step);
        await _stepChests[step].FlyItem(stone.Transform, from, _stoneFlight, DestroyToken);
        DestroyToken.ThrowIfCancellationRequested();
        stone.Destroy();
        if (!isChestFull)
            return;
        _stepChests[step].ShowEmptied();
        await _rewardView.ShowAsync(step, _stepChests[step], _stepsRewards[step], DestroyToken, pictures => _tokens.Count(goods, pictures));
        if (_model.IsAllStepsCollected())
        {
            _finalChest.ShowEmptied();
            await _rewardView.ShowAsync(null, _finalChest, _finalRewards, DestroyToken, pictures => _tokens.Count(_lastGoods, pictures));
            GetComponent<IView>()?.Hide();
        }
        else if (_stepView.CurrentStepIndex == step)
        {
            await _stepView.ChangeStepAsync(_model.GetCurrentStepIndex());
        }
    }
}
