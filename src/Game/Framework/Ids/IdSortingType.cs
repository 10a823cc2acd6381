namespace Orvat.Framework;

public enum IdSortingType
{
    Unsorted = 0,
    IndexAscending = 1,
    IndexDescending = 2,
    NameAscending = 3,
    NameDescending = 4,
}
