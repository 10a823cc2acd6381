using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Takes the player back to where the level was chosen.</summary>
public sealed class LoadSelectorSceneActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute()
    {
        _levelSelectors.LoadSelectorScene();
        EndAction();
    }
}
