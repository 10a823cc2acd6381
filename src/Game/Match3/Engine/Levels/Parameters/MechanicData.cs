namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A mechanic of a level as the editor lists it.</summary>
public abstract class BaseMechanicData(int index) : IComparable<BaseMechanicData>
{
    public int Index { get; set; } = index;

    public int CompareTo(BaseMechanicData? other) => other is null ? 1 : Index - other.Index;
}

/// <summary>An abacus of a level.</summary>
public sealed class AbacusData(int index = 0) : BaseMechanicData(index);

/// <summary>A blaster of a level.</summary>
public sealed class BlasterData(
    int index = -1,
    Side side = Side.Top,
    ItemColor targetColor = ItemColor.Red,
    int targetCount = 0,
    int order = 0) : BaseMechanicData(index)
{
    public Side Side { get; set; } = side;

    public ItemColor TargetColor { get; set; } = targetColor;

    public int TargetCount { get; set; } = targetCount;

    public int Order { get; set; } = order;
}

/// <summary>A bonus box of a level.</summary>
public sealed class BonusBoxData(int index = -1, BonusType type = BonusType.Random, int layer = 3) : BaseMechanicData(index)
{
    public BonusType Type { get; set; } = type;

    public int Layer { get; set; } = layer;
}

/// <summary>A colour cocktail of a level.</summary>
public sealed class ColorCocktailData(int index = -1, ItemColor[]? elementsColors = null) : BaseMechanicData(index)
{
    public ItemColor[] ElementsColors { get; set; } = elementsColors ?? new ItemColor[4];
}

/// <summary>A conveyor of a level.</summary>
public sealed class ConveyorData(int index = 0) : BaseMechanicData(index);

/// <summary>The louvers of a level.</summary>
public sealed class LouversData(int index = -1, Side side = Side.Bottom) : BaseMechanicData(index)
{
    public Side Side { get; set; } = side;
}

/// <summary>A sun artifact of a level.</summary>
public sealed class SunArtifactData(int index = -1, int targetCount = 0, int order = 0) : BaseMechanicData(index)
{
    public int TargetCount { get; set; } = targetCount;

    public int Order { get; set; } = order;
}
