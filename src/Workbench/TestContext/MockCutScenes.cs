using Orvat.DeveVudodad.CutScenes;
using R3;

namespace Tests.Context.Scripts;

/// <summary>Plays nothing, and nobody hears of an end.</summary>
public sealed class MockCutScenes : ICutScenes
{
    private static readonly ReactiveProperty<bool> Pause = new();

    private readonly ReactiveProperty<ICutsceneData?> _currentCutscene = new();

    public event Action<ICutsceneData>? OnCutSceneComplete { add { } remove { } }

    public bool IsAllCutScenesDisabled { get; set; }

    public ReadOnlyReactiveProperty<ICutsceneData?> CurrentCutscene => _currentCutscene;

    public ReadOnlyReactiveProperty<bool> IsPause => Pause;

    public bool IsPlaying => false;

    public void StartCutscene(ICutsceneData? cutsceneData, Action? onComplete = null)
    {
    }

    public void CutsceneComplete(ICutsceneData completedCutsceneData)
    {
    }

    public void SkipCurrentCutscene()
    {
    }
}
