namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A view that takes the colour of an item.</summary>
public interface IColoredView
{
    void SetColor(ItemColor color);
}
