namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>The shapes that chips match in, the most valuable first.</summary>
public sealed class PatternsRules : DataAsset
{
    [Authored] private PatternSolutionData[] _patternSolutionDatas = [];
    [Authored] private int _minItemsForSolution = 3;

    public PatternSolutionData[] PatternSolutionDatas => _patternSolutionDatas;

    public int MinItemsForSolution => _minItemsForSolution;
}
