using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Counts what is said in scenes as steps of a lesson: how long it was seen, and whether anybody tapped meanwhile.</summary>
public sealed class CharacterBubbleAnalyticsComponent : FrameworkBehaviour<TutorialsLogger>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    private string _step = "";

    protected override void OnStart()
    {
        if (GetComponent<CharacterBubbleHint>() is not { Id: { Length: > 0 } id })
            return;
        _tutorialsLogger.RegisterTutorialStep(id);
        _step = $"{id}_{_tutorialsLogger.GetTutorialStepIndex(id)}";
        _signalBus.Fire(new OnTutorialStepStartSignal(_step));
    }

    protected override void OnDestroy()
    {
        if (_step.Length > 0)
            _signalBus.Fire(new OnTutorialStepEndSignal(_step, WindowVisit.Take(SceneObject), WasSkipped: false));
    }
}
