using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>Marks authored ids of a token.</summary>
public sealed class TokenIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a shop that takes tokens.</summary>
public sealed class TokenShopIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of something that is sold for tokens.</summary>
public sealed class TokenShopItemIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
