using Orvat.Framework;

namespace Orvat.DeveVudodad.Characters;

/// <summary>Marks authored ids of a character.</summary>
public sealed class CharacterIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
