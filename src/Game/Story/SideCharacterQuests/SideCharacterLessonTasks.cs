using Engine.Graphs;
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

/// <summary>Lets the open windows tell how far the lesson about the stories has come.</summary>
public sealed class InvokeSideQuestTutorialStepCompleteActionTask : FrameworkActionTask<ISideCharacterTutorial>
{
    [Inject] private ISideCharacterTutorial _tutorial = null!;

    public int StepNumber { get; set; }

    protected override void OnExecute()
    {
        _tutorial.InvokeTutorialStepComplete(StepNumber);
        EndAction();
    }
}

/// <summary>Presses whoever is shown in the friends' window.</summary>
public sealed class SideQuestShowCharacterFactsView : ActionTask
{
    protected override void OnExecute()
    {
        RequireAgent<SideCharacterQuestsCenterDisplay>().OpenActiveCharacterFactView();
        EndAction();
    }
}
