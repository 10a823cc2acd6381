namespace Orvat.HollinOfUsko.Gui.Impl;

public enum FigureType
{
    Ellipse = 0,
    Rectangle = 1,
    Round = 2,
    RectangleRoundedCorners = 3,
}
