using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a booster that the player unlocks.</summary>
public sealed class UnlockableMatch3BoosterAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
