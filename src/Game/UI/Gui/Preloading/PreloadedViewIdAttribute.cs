namespace Orvat.Framework.Gui;

/// <summary>Marks the id of a view that is made ahead of time.</summary>
public sealed class PreloadedViewIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl)
    : IdAttribute(sortingType, selector);
