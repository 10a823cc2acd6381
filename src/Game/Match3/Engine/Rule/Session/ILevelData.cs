namespace Orvat.DeveVudodad.Match3;

/// <summary>The fixed facts of the level being played.</summary>
public interface ILevelData
{
    string LevelId { get; }

    int TotalMoves { get; }

    int LoseRate { get; }

    LevelComplexity Complexity { get; }

    ILevelGoal[] Goals { get; }
}
