/*
 * Compares and hashes colours by their number; ItemColorUtils keys its display table with it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

public readonly struct ItemColorComparer : IEqualityComparer<ItemColor>
{
    public bool Equals(ItemColor a, ItemColor b) => a == b;

    public int GetHashCode(ItemColor color) => (int)color;
}
