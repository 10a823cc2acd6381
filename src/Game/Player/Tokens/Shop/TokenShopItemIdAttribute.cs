using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>Marks authored ids of something that is sold for tokens.</summary>
public sealed class TokenShopItemIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
