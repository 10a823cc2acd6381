/*
 * Keeps the counters of one attempt, starting from the level data. Goals and resource counters are
 * built once with the object, so a new attempt needs a new session. Other code writes the plain
 * counters directly, while CollectedResourcesScores is worked out from them at each reading.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The counters of one attempt at a level.</summary>
public sealed class LevelSession(LevelData levelData, bool isCollectCoinsPossible) : ILevelSession
{
    public ILevelData LevelData => levelData;

    public ReadOnlyReactiveProperty<int> Score => throw new NotImplementedException();

    public ReadOnlyReactiveProperty<int> Moves => throw new NotImplementedException();

    /// <summary>
    /// One session goal for each goal of the level, in the same order, so an index means the same
    /// goal in both arrays. The level's array must not be null, though it may be empty.
    /// </summary>
    public ISessionLevelGoal[] Goals { get; } = Array.ConvertAll(levelData.Goals, goal => goal.GetSessionLevelGoal());

    public int ProlongationCount { get; set; }

    public int Step { get; set; }

    /// <summary>
    /// Each physical colour starts at 0, keyed by its number, so such a counter can be raised
    /// without adding it first.
    /// </summary>
    public IDictionary<int, int> AllResourcesScores { get; } = ItemColorUtils.Physical.ToDictionary(color => (int)color, _ => 0);

    public int CollectedScoresByBomb { get; set; }

    /// <summary>
    /// With coins possible and 7 counted for the level's colour, this gives 7. It gives 0 when
    /// coins are not possible, or when that colour has no counter.
    /// </summary>
    public int CollectedResourcesScores =>
        isCollectCoinsPossible && AllResourcesScores.TryGetValue((int)levelData.TypeCollectedResources, out var count) ? count : 0;

    public int CreatedRainbowBalls { get; set; }

    public void UpdateScore(int value) => throw new NotImplementedException();

    public void UpdateMoves(int value) => throw new NotImplementedException();

    public IReadOnlyList<TargetData> GetTargetInfo() => throw new NotImplementedException();

    public IReadOnlyDictionary<string, int> GetGoalsDictionary() => throw new NotImplementedException();
}
