using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level was the last one of its goal.</summary>
public sealed class IsCurrentStartedLevelGoalComplete : FrameworkConditionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override bool OnCheck() => _levelSelectors.CurrentStartedLevelGoal is { } goal && goal.CurrentStage >= goal.NumberOfStages;
}
