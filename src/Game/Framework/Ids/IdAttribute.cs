namespace Orvat.Framework;

/// <summary>Marks an authored number or text as the id of one kind of thing, and tells how a tool offers the ids.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class IdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : Attribute
{
    public IdSortingType IdSortingType { get; } = sortingType;

    public Selector Selector { get; } = selector;
}

public enum IdSortingType
{
    Unsorted = 0,
    IndexAscending = 1,
    IndexDescending = 2,
    NameAscending = 3,
    NameDescending = 4,
}

/// <summary>The control in which a tool offers ids.</summary>
public enum Selector
{
    DropDownControl = 0,
    AutocompleteControl = 1,
}
