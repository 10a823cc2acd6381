namespace Orvat.Framework.Sound.Impl;

/// <summary>Marks authored references to a sound bank.</summary>
public sealed class SoundBankAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
