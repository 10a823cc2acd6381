using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.SkipButton;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>The player begins to see how the story begins.</summary>
/// <param name="First">Whether they never have before.</param>
public sealed record OnIntroStartedSignal(bool First);

/// <inheritdoc cref="OnIntroStartedSignal"/>
/// <param name="Skip">1 for who hurried, else 0.</param>
/// <param name="StepTime">In seconds.</param>
public sealed record OnIntroFinishedSignal(int Skip, int StepTime, bool First);

public sealed class LogTechIntroStartedAction : FrameworkActionTask<ICutScenes>
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private IFirstSessionDataProvider _firstSessionDataProvider = null!;
    [Inject] private SignalBus _signalBus = null!;

    public TaskParameter<double> IntroStartTime { get; set; } = new();

    protected override void OnExecute()
    {
        IntroStartTime.Set(Blackboard, GameTime.Scaled.Now);
        var isFirst = !_saveStateProvider.AnalyticsSave.IsIntroStartLogged;
        if (isFirst)
            _saveStateProvider.AnalyticsSave.IsIntroStartLogged = _firstSessionDataProvider.IsIntroStartedFirstTimeInCurrentSession = true;
        _signalBus.Fire(new OnIntroStartedSignal(isFirst));
        EndAction();
    }
}

public sealed class LogTechIntroFinishedAction : FrameworkActionTask<ICutScenes>
{
    [Inject] private ISkipCutscene _skipCutscene = null!;
    [Inject] private TutorialsLogger _tutorialsLogger = null!;
    [Inject] private IFirstSessionDataProvider _firstSessionDataProvider = null!;
    [Inject] private SignalBus _signalBus = null!;

    public TaskParameter<double> IntroStartTime { get; set; } = new();

    protected override void OnExecute()
    {
        var seconds = (int)(GameTime.Scaled.Now - IntroStartTime.Get(Blackboard));
        var isSkipped = _tutorialsLogger.WasTutorialSkipped || !_skipCutscene.IsTimeScaleDefault;
        _signalBus.Fire(new OnIntroFinishedSignal(isSkipped ? 1 : 0, seconds, _firstSessionDataProvider.IsIntroStartedFirstTimeInCurrentSession));
        EndAction();
    }
}
