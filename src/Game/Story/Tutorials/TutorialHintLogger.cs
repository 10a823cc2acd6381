using Orvat.Framework;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Tells how long the player stays with what the bubble beside it explains, unless the lesson's graph tells of its steps itself.</summary>
public sealed class TutorialHintLogger : FrameworkBehaviour<ITutorial>, IDataConsumer
{
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    private TutorialHintData? _hintData;
    private string _step = "";

    public void SetData(IDataProvider? dataProvider)
    {
        Unsubscribe();
        _hintData = dataProvider?.GetData<TutorialHintData>();
        if (_hintData is null)
            return;
        _hintData.OnHintDataShow += Begin;
        _hintData.OnHindDataUpdate += OnUpdate;
        _hintData.OnHintHide += End;
    }

    protected override void OnDisable() => End();

    protected override void OnDestroy() => Unsubscribe();

    private void OnUpdate(TutorialHintData data)
    {
        if (data.Name != _step)
            Begin();
    }

    private void Begin()
    {
        End();
        if (_tutorialsLogger.IsLogging || _hintData!.Name.Length == 0)
            return;
        _step = _hintData.Name;
        _tutorialsLogger.StartTutorialLogging(_step);
        _tutorialsLogger.LogStartStep();
    }

    private void End()
    {
        if (_step.Length == 0)
            return;
        _step = "";
        _tutorialsLogger.LogEndStep();
        _tutorialsLogger.EndTutorialLogging();
    }

    private void Unsubscribe()
    {
        if (_hintData is null)
            return;
        _hintData.OnHintDataShow -= Begin;
        _hintData.OnHindDataUpdate -= OnUpdate;
        _hintData.OnHintHide -= End;
    }
}
