using Orvat.Framework;

namespace Orvat.DeveVudodad.Dialogues;

/// <summary>Marks authored ids of the background of a dialogue.</summary>
public sealed class DialogueBackgroundIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
