namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>How many chips of a colour are asked for.</summary>
public sealed class ColorTargetItem
{
    public ItemColor Color { get; set; }

    public int Count { get; set; }
}
