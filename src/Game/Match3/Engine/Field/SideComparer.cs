/*
 * Compares sides directly and hashes them by their number.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

public readonly struct SideComparer : IEqualityComparer<Side>
{
    public bool Equals(Side a, Side b) => a == b;

    public int GetHashCode(Side side) => (int)side;
}
