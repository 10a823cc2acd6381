namespace Orvat.Framework.Gui;

[Flags]
public enum ScreenSide
{
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
}
