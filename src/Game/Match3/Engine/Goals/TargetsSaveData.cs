namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>The colours and counts of a colour goal, as its parameter in the level file has them.</summary>
public sealed class TargetsSaveData
{
    public List<ColorTargetItem> Targets { get; set; } = [];
}
