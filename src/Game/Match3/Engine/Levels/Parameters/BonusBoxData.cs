namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A bonus box of a level.</summary>
public sealed class BonusBoxData(int index = -1, BonusType type = BonusType.Random, int layer = 3) : BaseMechanicData(index)
{
    public BonusType Type { get; set; } = type;

    public int Layer { get; set; } = layer;
}
