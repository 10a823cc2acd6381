namespace Orvat.Framework.Localization;

/// <summary>Marks an authored number as the id of a language.</summary>
public sealed class LanguageAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
