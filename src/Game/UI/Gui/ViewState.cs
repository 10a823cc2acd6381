namespace Orvat.Framework.Gui;

public enum ViewState
{
    Invisible = 0,
    Visible = 1,
    Showing = 2,
    Hiding = 3,
}
