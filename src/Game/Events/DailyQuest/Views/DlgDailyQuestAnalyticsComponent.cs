using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Tells step by step what the player does in the window of the day's tasks.</summary>
public sealed class DlgDailyQuestAnalyticsComponent : FrameworkBehaviour<IDailyQuestsModel>, IDataConsumer
{
    [Inject] private IDailyQuestsModel _model = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IDailyQuestTutorial _tutorial = null!;

    [Authored] private DailyQuestMain _main = null!;
    [Authored] private DailyQuestRewardView _rewardView = null!;
    [Authored] private Button _infoButton = null!;
    [Authored] private Button _closeButton = null!;

    private DailyQuestActionAnalytics? _quest;
    private OfferWindowAnalyticsData? _origin;
    private IDisposable? _subscription;
    private int _stepIndex;
    private string _stages = "";
    private bool _isClosed;

    public void SetData(IDataProvider? dataProvider) =>
        (_quest, _origin) = (dataProvider?.GetData<DailyQuestActionAnalytics>() ?? dataProvider?.GetData<DailyQuestAction>()?.GetAnalytics(), dataProvider?.GetData<OfferWindowAnalyticsData>());

    protected override void OnStart()
    {
        _stepIndex = _main.StepIndex;
        _main.OnChangeStep += LeaveStep;
        _main.OnTaskCollect += task => Fire($"quest_{task}_complete", "other");
        _rewardView.OnShow += step => Fire(step is null ? "final_reward" : $"step_reward_{step + 1}", "other");
        _tutorial.OnTutorialStepComplete += LeaveTutorialStep;
        _infoButton.Clicked += () => Fire("info_dlg", "other");
        _closeButton.Clicked += Close;
        _subscription = _viewStack.CurrentGuiItem.Where(item => item?.Instance == SceneObject).Subscribe(_ => FireMainCurrentStep("other"));
    }

    protected override void OnDestroy()
    {
        _subscription?.Dispose();
        _tutorial?.OnTutorialStepComplete -= LeaveTutorialStep;
        if (!_isClosed)
            FireMainCurrentStep("unknown");
    }

    private void LeaveTutorialStep(int stepNumber) => Fire($"tutorial_{stepNumber}", "other");

    private void LeaveStep(int next)
    {
        FireMainCurrentStep("other_tab");
        _stepIndex = next;
    }

    private void Close()
    {
        if (_isClosed)
            return;
        FireMainCurrentStep("close");
        _isClosed = true;
    }

    private void FireMainCurrentStep(string exit) => Fire($"main_{_stepIndex + 1}", exit);

    private void Fire(string dlgType, string exit)
    {
        // The quest may be over before its window is gone, and the next one there.
        if (exit != "unknown")
            _stages = _model.GetStagesAnalyticsJson();
        _signalBus.Fire(DlgDailyQuestSignal.Create(_quest, _origin, dlgType, exit, _stages, WindowVisit.Take(SceneObject)));
    }
}

/// <summary>Tells that what the player had left was taken for them.</summary>
public sealed class DlgDailyQuestFinishedAnalyticsComponent : FrameworkBehaviour<IDailyQuestsModel>, IDataConsumer
{
    [Inject] private IDailyQuestsModel _model = null!;
    [Inject] private SignalBus _signalBus = null!;

    private DailyQuestActionAnalytics? _quest;
    private OfferWindowAnalyticsData? _origin;

    /// <summary>When the window goes, the list of the next day may be there.</summary>
    private string _stages = "";

    public void SetData(IDataProvider? dataProvider) => (_quest, _origin, _stages) = (
        dataProvider?.GetData<DailyQuestActionAnalytics>(), dataProvider?.GetData<OfferWindowAnalyticsData>(), _model.GetStagesAnalyticsJson());

    protected override void OnDestroy() =>
        _signalBus.Fire(DlgDailyQuestSignal.Create(_quest, _origin, "event_finished", "other", _stages, WindowVisit.Take(SceneObject)));
}
