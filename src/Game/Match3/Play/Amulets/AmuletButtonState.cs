namespace Orvat.HollinOfUsko.Match3.Impl;

public enum AmuletButtonState
{
    Canceled = 0,
    Locked = 1,
    Selected = 2,
}
