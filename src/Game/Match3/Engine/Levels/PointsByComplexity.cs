namespace Orvat.DeveVudodad.Match3;

/// <summary>What a won level brings by its difficulty. Events write it in their balances in words of their own, and answer by this.</summary>
public readonly record struct PointsByComplexity(int Normal, int Hard, int SuperHard)
{
    public int Get(LevelComplexity complexity)
    {
        switch (complexity)
        {
            case LevelComplexity.Normal:
                return Normal;
            case LevelComplexity.Hard:
                return Hard;
            case LevelComplexity.SuperHard:
                return SuperHard;
            default:
                Log.Exception(new ArgumentOutOfRangeException(nameof(complexity), complexity, "A level of a difficulty that nobody knows brings nothing"));
                return 0;
        }
    }
}
