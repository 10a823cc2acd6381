namespace Orvat.Framework.Tracker;

/// <summary>What a recorded test looks at.</summary>
public enum TrackType
{
    M3Logic = 0,
    M3Performance = 1,
    M3Analytics = 2,
    M3GoalsCount = 3,
    M3LevelSettings = 4,
}
