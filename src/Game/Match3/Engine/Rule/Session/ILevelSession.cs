using R3;

namespace Orvat.DeveVudodad.Match3;

/// <summary>The counters of one attempt at a level.</summary>
public interface ILevelSession
{
    ILevelData LevelData { get; }

    ReadOnlyReactiveProperty<int> Score { get; }

    ReadOnlyReactiveProperty<int> Moves { get; }

    /// <summary>One for each goal of the level, in the same order.</summary>
    ISessionLevelGoal[] Goals { get; }

    /// <summary>How often the level went on after its moves had run out.</summary>
    int ProlongationCount { get; set; }

    /// <summary>How many moves the player made.</summary>
    int Step { get; set; }

    /// <summary>The chips collected, by the number of their colour.</summary>
    IDictionary<int, int> AllResourcesScores { get; }

    /// <summary>The coins that bombs earned.</summary>
    int CollectedScoresByBomb { get; set; }

    /// <summary>The chips collected that count as coins.</summary>
    int CollectedResourcesScores { get; }

    int CreatedRainbowBalls { get; set; }

    void UpdateScore(int value);

    void UpdateMoves(int value);

    IReadOnlyList<TargetData> GetTargetInfo();

    /// <summary>What is left of each goal, by its name.</summary>
    IReadOnlyDictionary<string, int> GetGoalsDictionary();
}
