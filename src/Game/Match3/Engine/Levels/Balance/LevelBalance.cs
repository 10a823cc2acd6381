namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How many moves a level has and how hard it is.</summary>
public sealed class LevelBalance
{
    public LevelBalance()
    {
    }

    public LevelBalance(int movesCount, LevelComplexity complexity, int loseRate) =>
        (MovesCount, Complexity, LoseRate) = (movesCount, complexity, loseRate);

    public int MovesCount { get; set; }

    public LevelComplexity Complexity { get; set; }

    public int LoseRate { get; set; }
}
