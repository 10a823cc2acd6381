using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a level's complexity.</summary>
public sealed class LevelComplexityAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
