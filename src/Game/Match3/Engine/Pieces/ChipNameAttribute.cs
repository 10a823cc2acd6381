using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a chip, by its name.</summary>
public sealed class ChipNameAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
