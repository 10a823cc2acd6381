using Orvat.Framework;

namespace Orvat.DeveVudodad.Settlement;

/// <summary>Marks authored ids of a perk.</summary>
public sealed class PerkIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
