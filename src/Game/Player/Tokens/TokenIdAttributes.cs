using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>Marks authored ids of a token.</summary>
public sealed class TokenIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of an offer of the token shop.</summary>
public sealed class TokenShopIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
