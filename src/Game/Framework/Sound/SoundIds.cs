namespace Orvat.Framework.Sound.Impl;

/// <summary>Marks an authored text as the asset id of a sound bank.</summary>
public sealed class SoundBankAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
