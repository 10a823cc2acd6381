using Orvat.DeveVudodad.Tutorials;
using Orvat.Framework.Analytics;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Tells how far the lesson about the stories has come.</summary>
public sealed class FireSideQuestsTutorialStepActionTask : FrameworkActionTask<ITutorial>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ITutorial _tutorial = null!;

    public int StepNumber { get; set; }

    protected override void OnExecute()
    {
        var (stepTime, taps) = _tutorial.GetBlackScreenAnalyticsData();
        _signalBus.Fire(new DlgSideQuestSignal($"tutorial_{StepNumber}", "", "", "other", new WindowVisit(stepTime, taps)));
        EndAction();
    }
}
