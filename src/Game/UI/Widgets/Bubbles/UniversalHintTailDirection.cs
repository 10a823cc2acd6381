namespace Orvat.HollinOfUsko.Gui.Impl;

public enum UniversalHintTailDirection
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
}
