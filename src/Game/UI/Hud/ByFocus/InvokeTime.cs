namespace Orvat.Framework.Gui.Impl;

public enum InvokeTime
{
    Start = 0,
    Enable = 1,
}
