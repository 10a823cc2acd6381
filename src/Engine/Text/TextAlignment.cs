namespace Engine;

/// <summary>Where the text stands in its rectangle.</summary>
public enum TextAlignment
{
    Center,
    Left,
    Right,
    TopLeft,
    Top,
    TopRight,
    BottomLeft,
    Bottom,
    BottomRight,
}
