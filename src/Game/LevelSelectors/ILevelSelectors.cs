using Orvat.DeveVudodad.Quests;

namespace Orvat.DeveVudodad.LevelSelectors;

/// <summary>Opens the windows around a level and takes the player back.</summary>
public interface ILevelSelectors
{
    /// <summary>The quest goal whose level is being played.</summary>
    IGoal? CurrentStartedLevelGoal { get; set; }
}
