using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a level.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LevelIdAttribute : Attribute;

/// <summary>Marks authored ids of a level's complexity.</summary>
public sealed class LevelComplexityAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a chip.</summary>
public sealed class Match3ChipAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a booster.</summary>
public sealed class Match3BoosterIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a chip, by its name.</summary>
public sealed class ChipNameAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored ids of a bonus on the board.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BonusIdAttribute : Attribute;

/// <summary>Marks authored ids of a booster that the player unlocks.</summary>
public sealed class UnlockableMatch3BoosterAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);

/// <summary>Marks authored keys of a booster.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BoosterKeyIdAttribute : Attribute;
