using Orvat.Framework.Graphs;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Until the loading screen has gone and the player sees something.</summary>
public sealed class WaitWhileLoadingActionTask : FrameworkActionTask<IScenes>
{
    [Inject] private IScenes _scenes = null!;

    protected override void OnExecute() => OnUpdate();

    protected override void OnUpdate()
    {
        if (!_scenes.IsLoading)
            EndAction();
    }
}
