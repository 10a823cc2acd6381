using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>A cut scene counts as shown when it begins, a lesson when its words stand there: whoever closes the game before that gets it another time.</summary>
public sealed class CountLessonOnceRead : FrameworkActionTask<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private ICutScenesSavesPart _saves = null!;

    private GameTimer? _timer;

    public float Delay { get; set; }

    protected override void OnExecute()
    {
        if (_cutScenes.CurrentCutscene.CurrentValue is { Name: var lesson })
        {
            _saves.ForgetCutScene(lesson);
            _timer = GameTimer.After(Delay, () => _saves.AddCutSceneToShown(lesson));
        }
        EndAction();
    }

    protected override void OnGraphEnd() => _timer?.Dispose();
}
