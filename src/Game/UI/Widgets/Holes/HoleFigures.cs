namespace Orvat.HollinOfUsko.Gui.Impl;

public enum FigureType
{
    Ellipse = 0,
    Rectangle = 1,
    Round = 2,
    RectangleRoundedCorners = 3,
}

/// <summary>How the place and the size of a hole are meant.</summary>
public enum CoordinateType
{
    /// <summary>In the shadow's own units, from an anchor.</summary>
    ScreenSpace = 0,

    /// <summary>As shares of the screen.</summary>
    Viewport = 1,
    WorldSpace = 2,
}
