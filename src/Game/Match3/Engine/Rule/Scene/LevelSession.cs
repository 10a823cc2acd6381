using Orvat.DeveVudodad.Match3.Impl.Core;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The counters of one attempt at a level.</summary>
public sealed class LevelSession(LevelData levelData, bool isCollectCoinsPossible) : ILevelSession
{
    private readonly ReactiveProperty<int> _score = new(0);
    private readonly ReactiveProperty<int> _moves = new(levelData.TotalMoves);

    public ILevelData LevelData => levelData;

    public ReadOnlyReactiveProperty<int> Score => _score;

    public ReadOnlyReactiveProperty<int> Moves => _moves;

    public ISessionLevelGoal[] Goals { get; } = Array.ConvertAll(levelData.Goals, goal => goal.GetSessionLevelGoal());

    public int ProlongationCount { get; set; }

    public int Step { get; set; }

    public IDictionary<int, int> AllResourcesScores { get; } = ItemColorUtils.Physical.ToDictionary(color => (int)color, _ => 0);

    public int CollectedScoresByBomb { get; set; }

    public int CollectedResourcesScores =>
        isCollectCoinsPossible && AllResourcesScores.TryGetValue((int)levelData.TypeCollectedResources, out var count) ? count : 0;

    public int CreatedRainbowBalls { get; set; }

    public void UpdateScore(int value) => _score.Value = value;

    public void UpdateMoves(int value) => _moves.Value = value;

    public IReadOnlyList<TargetData> GetTargetInfo() => Array.ConvertAll(Goals, goal =>
    {
        var total = goal.LevelGoal.Total;
        return new TargetData(goal.LevelGoal.Name, total, goal.IsComplete.CurrentValue ? total : goal.Counter.CurrentValue);
    });

    public IReadOnlyDictionary<string, int> GetGoalsDictionary() => Goals
        .GroupBy(goal => goal.LevelGoal.Name, goal => goal.LevelGoal.Total - goal.Counter.CurrentValue)
        .ToDictionary(left => left.Key, left => left.Sum());
}
