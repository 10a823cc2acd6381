using Orvat.Framework;

namespace Orvat.DeveVudodad.City;

/// <summary>Marks authored ids of an object of the city.</summary>
public sealed class CityObjectIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
