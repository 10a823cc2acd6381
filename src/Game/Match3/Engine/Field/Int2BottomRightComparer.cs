namespace Orvat.DeveVudodad.Match3.Impl.Core.Scripts.Utility;

/// <summary>Reading order from the bottom right corner, row by row.</summary>
public sealed class Int2BottomRightComparer : IComparer<Int2>
{
    public int Compare(Int2 a, Int2 b) => a.y != b.y ? a.y.CompareTo(b.y) : b.x.CompareTo(a.x);
}
