namespace Orvat.DeveVudodad.Match3.Impl.Core.Scripts.Utility;

/// <summary>Reading order from the bottom left corner, row by row.</summary>
public sealed class Int2BottomLeftComparer : IComparer<Int2>
{
    public int Compare(Int2 a, Int2 b) => a.y != b.y ? a.y.CompareTo(b.y) : a.x.CompareTo(b.x);
}

/// <summary>Reading order from the top left corner, row by row.</summary>
public sealed class Int2TopLeftComparer : IComparer<Int2>
{
    public int Compare(Int2 a, Int2 b) => a.y != b.y ? b.y.CompareTo(a.y) : a.x.CompareTo(b.x);
}

/// <summary>Reading order from the bottom right corner, row by row.</summary>
public sealed class Int2BottomRightComparer : IComparer<Int2>
{
    public int Compare(Int2 a, Int2 b) => a.y != b.y ? a.y.CompareTo(b.y) : b.x.CompareTo(a.x);
}

/// <summary>Reading order from the top right corner, row by row.</summary>
public sealed class Int2TopRightComparer : IComparer<Int2>
{
    public int Compare(Int2 a, Int2 b) => a.y != b.y ? b.y.CompareTo(a.y) : b.x.CompareTo(a.x);
}
