using Orvat.DeveVudodad.Quests;

namespace Orvat.HollinOfUsko.LevelWindows;

/// <summary>A window that starts a level or leaves it.</summary>
public interface IPlayLevelWindow
{
    /// <summary>The player wants to play: told with whether there is a life for it.</summary>
    event Action<bool> OnLevelStartProcessStarted;

    /// <summary>Where the window was opened from.</summary>
    string From { get; }

    string LevelId { get; }

    void CloseAndLoadSelectorScene();
}

/// <summary>A window about a level that may belong to a quest goal.</summary>
public interface IPlayGoalLevelWindow : IPlayLevelWindow
{
    IGoal? Goal { get; }
}
