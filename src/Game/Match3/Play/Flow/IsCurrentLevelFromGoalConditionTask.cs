using Orvat.DeveVudodad.LevelSelectors;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level was started for a quest goal.</summary>
public sealed class IsCurrentLevelFromGoalConditionTask : FrameworkConditionTask<ILevelSelectors>
{
    [Inject] private ILevelSelectors _levelSelectors = null!;

    protected override bool OnCheck() => _levelSelectors.CurrentStartedLevelGoal is not null;
}
