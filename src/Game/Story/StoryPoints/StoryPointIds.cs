using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Marks authored ids of a story point.</summary>
public sealed class StoryPointIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a story point event.</summary>
public sealed class StoryPointEventAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
