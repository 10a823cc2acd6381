using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases;

/// <summary>Marks authored ids of a shop that takes money.</summary>
public sealed class InAppShopIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of something that the bank sells.</summary>
public sealed class InAppItemIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
