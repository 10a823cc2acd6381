namespace Orvat.HollinOfUsko.Gui.Impl;

public enum BoosterHintFreeCondition
{
    Any = 0,
    Free = 1,
    Paid = 2,
}
