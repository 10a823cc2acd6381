using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests;

/// <summary>Marks authored ids of a chapter.</summary>
public sealed class ChapterIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a quest.</summary>
public sealed class QuestIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of the icon of a goal.</summary>
public sealed class GoalIconIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
