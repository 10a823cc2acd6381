using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>A lesson explains something.</summary>
/// <param name="Type">The lesson and the number of its step, such as "lesson_swap_1".</param>
public sealed record OnTutorialStepStartSignal(string Type);

/// <summary>The player has done it, or has read it.</summary>
/// <param name="WasSkipped">Or they have left the lesson.</param>
public sealed record OnTutorialStepEndSignal(string Type, WindowVisit Visit, bool WasSkipped);

/// <summary>
/// Numbers the steps of lessons and tells how long the player stayed with each. The numbers go on when a lesson is given again, but begin anew with each level.
/// </summary>
public sealed class TutorialsLogger(IMatch3Module match3Module, SignalBus signalBus) : IInitializable, IDisposable
{
    private const int INITIAL_TUTORIAL_STEP = 1;

    private readonly Dictionary<string, int> _registredTutorialSteps = [];

    /// <summary>Those of the level that is played, or was played last.</summary>
    private readonly Dictionary<string, int> _registredTutorialStepsPerSession = [];

    private bool _isM3Session;
    private string _tutorialName = "";
    private int _startStepEventsCount;
    private int _endStepEventsCount;

    /// <summary>Counts seconds and touches while a lesson is told of.</summary>
    private SceneObject? _recorder;

    public bool WasTutorialSkipped { get; private set; }

    public bool IsLogging => _tutorialName.Length > 0;

    public void Initialize()
    {
        match3Module.OnSessionStart += BeginSession;
        match3Module.OnSessionDestroy += EndSession;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= BeginSession;
        match3Module.OnSessionDestroy -= EndSession;
        Record(false);
    }

    public int GetTutorialStepIndex(string tutorialId) => _registredTutorialSteps.GetValueOrDefault(tutorialId, INITIAL_TUTORIAL_STEP);

    public void RegisterTutorialStep(string tutorialId)
    {
        _registredTutorialSteps[tutorialId] = _registredTutorialSteps.GetValueOrDefault(tutorialId) + 1;
        if (_isM3Session)
            _registredTutorialStepsPerSession[tutorialId] = _registredTutorialStepsPerSession.GetValueOrDefault(tutorialId) + 1;
    }

    public void StartTutorialLogging(string tutorialName)
    {
        (_startStepEventsCount, _endStepEventsCount, WasTutorialSkipped, _tutorialName) = (0, 0, false, tutorialName);
        RegisterTutorialStep(tutorialName);
        Record(true);
    }

    public void LogStartStep()
    {
        _startStepEventsCount++;
        TakeVisit();
        signalBus.Fire(new OnTutorialStepStartSignal(GetStepType()));
    }

    public void LogEndStep()
    {
        _endStepEventsCount++;
        signalBus.Fire(new OnTutorialStepEndSignal(GetStepType(), TakeVisit(), WasTutorialSkipped));
        RegisterTutorialStep(_tutorialName);
    }

    /// <summary>What is told of this lesson from now on, the player hasn't seen to its end.</summary>
    public void LogTutorialSkip() => WasTutorialSkipped = true;

    public void EndTutorialLogging()
    {
        if (_startStepEventsCount != _endStepEventsCount)
            Log.Error($"Tutorial: Start steps amount != End steps amount. Start steps: {_startStepEventsCount}. End steps: {_endStepEventsCount}");
        _tutorialName = "";
        Record(false);
    }

    /// <summary>The lesson is over, whether it has said so or the player has left in its middle.</summary>
    public void LeaveTutorial(string tutorialName)
    {
        if (!IsLogging || _tutorialName != tutorialName)
            return;
        if (_startStepEventsCount > _endStepEventsCount)
        {
            LogTutorialSkip();
            LogEndStep();
        }
        EndTutorialLogging();
    }

    private string GetStepType()
    {
        if (!IsLogging)
            Log.Error("Tutorial name is empty.");
        return $"{_tutorialName}_{GetTutorialStepIndex(_tutorialName)}";
    }

    private WindowVisit TakeVisit() => _recorder.OrNone() is { } recorder ? WindowVisit.Take(recorder) : new WindowVisit(0, []);

    private void Record(bool isOn)
    {
        _recorder.OrNone()?.Destroy();
        _recorder = isOn ? new SceneObject("LessonRecorder") : null;
        _recorder?.AddComponent<AnalyticsStepTimeGetter>();
        _recorder?.AddComponent<AnalyticsTapInfoGetter>();
    }

    private void BeginSession(ILevelSession session)
    {
        foreach (var (tutorial, steps) in _registredTutorialStepsPerSession)
            _registredTutorialSteps[tutorial] -= steps;
        _registredTutorialStepsPerSession.Clear();
        _isM3Session = true;
    }

    private void EndSession(ILevelSession session) => _isM3Session = false;
}
