namespace Orvat.Framework.Gui.Impl;

[Flags]
public enum Repeat
{
    None = 0,
    Show = 1,
    Hide = 2,
}
