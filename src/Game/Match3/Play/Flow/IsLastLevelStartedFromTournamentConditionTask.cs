using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level was one of the league's.</summary>
public sealed class IsLastLevelStartedFromTournamentConditionTask : FrameworkConditionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override bool OnCheck() => _levelSelectors.IsLastLevelStartedFromTournament();
}
