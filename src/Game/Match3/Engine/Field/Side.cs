namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The directions around a cell, counter-clockwise in steps of 45 degrees. Level files store the numbers.</summary>
public enum Side
{
    Null = -1,
    Right = 0,
    TopRight = 1,
    Top = 2,
    TopLeft = 3,
    Left = 4,
    BottomLeft = 5,
    Bottom = 6,
    BottomRight = 7,
}

/// <summary>The plane in space on which a cell is laid.</summary>
public enum Asix2
{
    XY = 0,
    XZ = 1,
    YZ = 2,
}

/// <summary>For sides as keys.</summary>
public readonly struct SideComparer : IEqualityComparer<Side>
{
    public bool Equals(Side x, Side y) => x == y;

    public int GetHashCode(Side obj) => (int)obj;
}
