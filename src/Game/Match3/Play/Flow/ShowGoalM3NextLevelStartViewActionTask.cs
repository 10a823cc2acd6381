using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Offers the next level of the goal.</summary>
public sealed class ShowGoalM3NextLevelStartViewActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowGoalM3NextLevelStartView(() => EndAction());
}
