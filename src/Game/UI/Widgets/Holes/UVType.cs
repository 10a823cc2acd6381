namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Which part of the stroke's picture each piece of a line shows.</summary>
public enum UVType
{
    Start = 0,
    Middle = 1,
    End = 2,
    Full = 3,
}
