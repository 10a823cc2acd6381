using Orvat.DeveVudodad.Quests;

namespace Orvat.HollinOfUsko.LevelWindows;

/// <summary>A window about a level that may belong to a quest goal.</summary>
public interface IPlayGoalLevelWindow : IPlayLevelWindow
{
    IGoal? Goal { get; }
}
