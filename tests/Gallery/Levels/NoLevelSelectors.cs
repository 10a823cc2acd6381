/*
 * Merely holds the goal it is given; none at first.
 */
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;

namespace Gallery.Levels;

internal sealed class NoLevelSelectors : ILevelSelectors
{
    public IGoal? CurrentStartedLevelGoal { get; set; }
}
