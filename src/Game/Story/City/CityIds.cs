using Orvat.Framework;

namespace Orvat.DeveVudodad.City;

/// <summary>Marks authored ids of an area of the city.</summary>
public sealed class AreaIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of an object of the city.</summary>
public sealed class CityObjectIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a temporary object of the city.</summary>
public sealed class TemporaryObjectIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks an authored position that a tool may take over from an object.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class CopyPositionFromTransformAttribute : Attribute;

/// <summary>Marks an authored rotation that a tool may take over from an object.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class CopyRotationFromTransformAttribute : Attribute;
