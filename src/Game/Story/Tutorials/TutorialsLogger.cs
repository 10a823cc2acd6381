using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>A lesson says something.</summary>
public sealed record OnTutorialStepStartSignal(string Type);

/// <summary>The player has done it, or has read it.</summary>
public sealed record OnTutorialStepEndSignal(string Type, WindowVisit Visit);

/// <summary>Tells how long the player stays with each thing that the bubble beside it explains.</summary>
public sealed class TutorialsLogger : FrameworkBehaviour<ITutorial>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;

    private TutorialHintData? _hintData;
    private string _step = "";

    public void SetData(IDataProvider? dataProvider)
    {
        Unsubscribe();
        _hintData = dataProvider?.GetData<TutorialHintData>();
        if (_hintData is null)
            return;
        _hintData.OnHintDataShow += LogStartStep;
        _hintData.OnHindDataUpdate += OnUpdate;
        _hintData.OnHintHide += LogEndStep;
    }

    protected override void OnDisable() => LogEndStep();

    protected override void OnDestroy() => Unsubscribe();

    private void OnUpdate(TutorialHintData data)
    {
        if (data.Name != _step)
            LogStartStep();
    }

    private void LogStartStep()
    {
        LogEndStep();
        _step = _hintData!.Name;
        WindowVisit.Take(SceneObject);
        _signalBus.Fire(new OnTutorialStepStartSignal(_step));
    }

    private void LogEndStep()
    {
        if (_step.Length > 0)
            _signalBus.Fire(new OnTutorialStepEndSignal(_step, WindowVisit.Take(SceneObject)));
        _step = "";
    }

    private void Unsubscribe()
    {
        if (_hintData is null)
            return;
        _hintData.OnHintDataShow -= LogStartStep;
        _hintData.OnHindDataUpdate -= OnUpdate;
        _hintData.OnHintHide -= LogEndStep;
    }
}
