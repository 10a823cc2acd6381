namespace Orvat.Framework.Gui;

/// <summary>Marks the id of an element of the HUD.</summary>
public sealed class HudElementIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl)
    : IdAttribute(sortingType, selector);
