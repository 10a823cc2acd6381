namespace Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

/// <summary>A cell of a blow pattern: a single cell, or a ray to the edge of the field.</summary>
public enum BlowPatternCellType
{
    Empty = 0,
    Center = 1,
    Point = 2,
    Up = 3,
    UpRight = 4,
    Right = 5,
    DownRight = 6,
    Down = 7,
    DownLeft = 8,
    Left = 9,
    UpLeft = 10,
    UpNDown = 11,
    UpNLeft = 12,
    UpNRight = 13,
    DownNLeft = 14,
    DownNRight = 15,
}
