using Orvat.Framework;

namespace Orvat.HollinOfUsko.Settlement;

/// <summary>Marks authored ids of a building.</summary>
public sealed class BuildingIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of somebody who lives in the settlement.</summary>
public sealed class SettlementCharacterIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of what somebody in the settlement feels.</summary>
public sealed class SettlementCharacterEmotionIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
