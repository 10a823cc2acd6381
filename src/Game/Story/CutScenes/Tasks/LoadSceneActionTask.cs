using Engine.Graphs;
using Orvat.Framework.Graphs;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Leads to another place, where the story goes on. What the graph has behind it is not reached: its scene goes.</summary>
public sealed class LoadSceneActionTask : FrameworkActionTask<IScenes>
{
    [Inject] private IScenes _scenes = null!;
    [Inject] private ICutScenes _cutScenes = null!;

    public ISceneLoadData? SceneLoadData { get; init; }

    /// <summary>What is told there first. Let it lead back in the end.</summary>
    public Graph? Sequel { get; init; }

    protected override void OnExecute()
    {
        if (SceneLoadData is null)
            Log.Error("Scene Load Data Is Null!");
        if (SceneLoadData is null || _scenes.IsLoading)
        {
            EndAction(SceneLoadData is null);
            return;
        }
        // It waits behind this one, whose end comes with that of its place.
        _cutScenes.StartCutscene(new CutsceneDataStruct { Cutscene = Sequel });
        Load(SceneLoadData).Forget();
    }

    private async Task Load(ISceneLoadData place)
    {
        try
        {
            await _scenes.LoadScene(place);
        }
        finally
        {
            EndAction();
        }
    }
}
