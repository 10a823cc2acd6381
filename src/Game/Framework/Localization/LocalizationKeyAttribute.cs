namespace Orvat.Framework;

/// <summary>Marks the key of a text.</summary>
public sealed class LocalizationKeyAttribute() : IdAttribute(IdSortingType.IndexAscending, Selector.AutocompleteControl);
