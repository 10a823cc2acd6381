using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Nothing holds the player in the match-3 scene.</summary>
public sealed class NeedLoadSelectorSceneConditionTask : FrameworkConditionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override bool OnCheck() => _levelSelectors.NeedLoadSelectorScene();
}
