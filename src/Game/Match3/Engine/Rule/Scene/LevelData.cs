using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The fixed facts of a level, as the scene builds them.</summary>
public sealed class LevelData(
    string levelId,
    int totalMoves,
    LevelComplexity complexity,
    int loseRate,
    ICommonMatch3Config config,
    ILevelGoal[] goals) : ILevelData
{
    public string LevelId { get; } = levelId;

    public int TotalMoves { get; } = totalMoves;

    public int LoseRate { get; } = loseRate;

    public LevelComplexity Complexity { get; } = complexity;

    public ILevelGoal[] Goals { get; } = goals;

    /// <summary>The colour whose chips count as coins.</summary>
    public ItemColor TypeCollectedResources { get; } = config.ResourcedColorChip;
}
