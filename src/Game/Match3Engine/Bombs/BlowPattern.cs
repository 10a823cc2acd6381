namespace Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

/// <summary>The cells that an explosion reaches around its centre, drawn as a small grid.</summary>
public sealed class BlowPattern : IAfterLoading
{
    /// <summary>Indexed by column and row, from the lower left as all grids of content.</summary>
    [Authored] private BlowPatternCellType[,] _pattern = new BlowPatternCellType[3, 3];

    [Authored] private bool _isHitsCenter = true;

    public BlowPattern()
    {
    }

    /// <summary>The pattern without the cells outside the area, which is counted from the centre.</summary>
    public BlowPattern(BlowPattern original, HashSet<Int2> centerRelatedPatternArea) => throw new NotImplementedException();

    public Int2 PatternCenter => throw new NotImplementedException();

    public static Int2 FindPatternCenter(BlowPatternCellType[,] grid) => throw new NotImplementedException();

    public static BlowPattern GetRestrictedPattern(
        BlowPattern originalPattern, Int2 center, HashSet<Int2> newCenterRelatedPattern, out bool isCenterInArea) =>
        throw new NotImplementedException();

    public static Int2 ConvertBlowPatternCellTypeToInt2(BlowPatternCellType type) => throw new NotImplementedException();

    /// <summary>The list is filled anew by the next call.</summary>
    public List<Int2> GetPoints(Slots slots, Int2 blowCenter) => throw new NotImplementedException();

    public bool IsValid(BlowPatternCellType[,] grid) => throw new NotImplementedException();

    public void AfterLoading() => throw new NotImplementedException();
}
