namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A colour cocktail of a level.</summary>
public sealed class ColorCocktailData(int index = -1, ItemColor[]? elementsColors = null) : BaseMechanicData(index)
{
    public ItemColor[] ElementsColors { get; set; } = elementsColors ?? new ItemColor[4];
}
