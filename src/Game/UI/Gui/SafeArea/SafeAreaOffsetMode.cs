namespace Orvat.Framework.Gui.Impl;

public enum SafeAreaOffsetMode
{
    Horizontal = 0,
    Vertical = 1,
    Both = 2,
}
