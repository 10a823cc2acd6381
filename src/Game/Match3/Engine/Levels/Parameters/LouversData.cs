namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The louvers of a level.</summary>
public sealed class LouversData(int index = -1, Side side = Side.Bottom) : BaseMechanicData(index)
{
    public Side Side { get; set; } = side;
}
