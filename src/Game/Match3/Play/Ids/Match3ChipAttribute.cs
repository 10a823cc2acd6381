using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a chip.</summary>
public sealed class Match3ChipAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
