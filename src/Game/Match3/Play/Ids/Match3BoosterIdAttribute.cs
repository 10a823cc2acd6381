using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a booster.</summary>
public sealed class Match3BoosterIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
