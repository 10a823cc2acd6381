using Orvat.Framework;

namespace Orvat.DeveVudodad.City;

/// <summary>Marks authored ids of a temporary object of the city.</summary>
public sealed class TemporaryObjectIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
