using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Counts what is said in scenes as steps of a lesson: how long it was seen, and whether anybody tapped meanwhile.</summary>
public sealed class CharacterBubbleAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    private static readonly Dictionary<string, int> Steps = [];

    [Inject] private SignalBus _signalBus = null!;

    private string _step = "";

    protected override void OnStart()
    {
        if (GetComponent<CharacterBubbleHint>() is not { Id: { Length: > 0 } id })
            return;
        Steps[id] = Steps.GetValueOrDefault(id) + 1;
        _step = $"{id}_{Steps[id]}";
        _signalBus.Fire(new OnTutorialStepStartSignal(_step));
    }

    protected override void OnDestroy()
    {
        if (_step.Length > 0)
            _signalBus.Fire(new OnTutorialStepEndSignal(_step, WindowVisit.Take(SceneObject)));
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Steps.Clear);
}
