using Orvat.DeveVudodad.Tutorials;
using Orvat.Framework.Analytics;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Tells how far the lesson about the tasks of the day has come.</summary>
public sealed class FireDailyQuestTutorialStepActionTask : FrameworkActionTask<ITutorial>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ITutorial _tutorial = null!;
    [Inject] private ILiveOpsActionLauncher _launcher = null!;
    [Inject] private IDailyQuestsModel _model = null!;

    public int StepNumber { get; set; }

    protected override void OnExecute()
    {
        var (stepTime, taps) = _tutorial.GetBlackScreenAnalyticsData();
        if (_launcher.GetLaunchedLiveOpsAction<DailyQuestAction>() is { } action)
        {
            _signalBus.Fire(DlgDailyQuestSignal.Create(
                action.GetAnalytics(), new OfferWindowAnalyticsData("map"), $"tutorial_{StepNumber}", "other", _model.GetStagesAnalyticsJson(), new WindowVisit(stepTime, taps)));
        }
        else
        {
            Log.Error("#FireDailyQuestTutorialStepActionTask# No launched DailyQuestAction");
        }
        EndAction();
    }
}

/// <summary>The same for a step in the window of the tasks, which tells it itself.</summary>
public sealed class InvokeDailyQuestTutorialStepCompleteActionTask : FrameworkActionTask<IDailyQuestTutorial>
{
    [Inject] private IDailyQuestTutorial _tutorial = null!;

    public int StepNumber { get; set; }

    protected override void OnExecute()
    {
        _tutorial.InvokeTutorialStepComplete(StepNumber);
        EndAction();
    }
}
