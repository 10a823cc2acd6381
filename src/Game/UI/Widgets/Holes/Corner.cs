namespace Orvat.HollinOfUsko.Gui.Impl;

public enum Corner
{
    BottomLeft = 0,
    TopLeft = 1,
    TopRight = 2,
    BottomRight = 3,
}
