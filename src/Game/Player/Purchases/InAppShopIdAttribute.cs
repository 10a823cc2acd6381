using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases;

/// <summary>Marks authored ids of an offer of the shop for money.</summary>
public sealed class InAppShopIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
