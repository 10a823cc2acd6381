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

    /// <summary>The level can't be lost any more, though it is won only when the field has come to rest.</summary>
    bool AreGoalsReached => Array.TrueForAll(Goals, goal => goal.IsComplete.CurrentValue);

    /// <summary>Whoever closes the game now has lost the level: the first move is made, and goals are open.</summary>
    bool CanBeLost => Step > 0 && !AreGoalsReached;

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

/// <summary>The fixed facts of the level being played.</summary>
public interface ILevelData
{
    string LevelId { get; }

    int TotalMoves { get; }

    int LoseRate { get; }

    LevelComplexity Complexity { get; }

    ILevelGoal[] Goals { get; }
}

/// <summary>What a level asks for.</summary>
public interface ILevelGoal
{
    string Name { get; }

    string Description { get; }

    Sprite? Icon { get; }

    /// <summary>How many targets are to be collected.</summary>
    int Total { get; }

    /// <summary>Begins to count for a new session.</summary>
    ISessionLevelGoal GetSessionLevelGoal();
}

/// <summary>How far a goal is in the running session.</summary>
public interface ISessionLevelGoal
{
    ILevelGoal LevelGoal { get; }

    /// <summary>The targets collected so far.</summary>
    ReadOnlyReactiveProperty<int> Counter { get; }

    ReadOnlyReactiveProperty<bool> IsComplete { get; }
}

/// <summary>A goal by its name, with its total and the amount collected.</summary>
public record struct TargetData(string Type, int Value, int Progress);
