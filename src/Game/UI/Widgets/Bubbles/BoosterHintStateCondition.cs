namespace Orvat.HollinOfUsko.Gui.Impl;

public enum BoosterHintStateCondition
{
    Any = 0,
    BoosterLocked = 1,
    BoosterUnlocked = 2,
    AmuletSelected = 3,
}
